/** The stage that next raises a skill: stages raise the skills in turn, beginning with the first. */
export function nextSkillStage(skill: number, stage: number, skills: number): number {
  const round = Math.ceil((stage + 1) / skills) - Number(stage % skills < skill);
  return skill + skills * round;
}

namespace Qorvel;

/// <summary>The skills that a character has learnt, and its skill points.</summary>
public class playerSkillsSystem : Behaviour
{
    public void getSkillByName(string skillName) { }
    public void disableSkillByName(string skillName) { }
}

/*
 * Holds a level that starts at 1, beside entry points for experience, a multiplier and skill
 * points whose empty bodies change nothing.
 */
namespace Qorvel;

/// <summary>A character's experience and its levels.</summary>
public class playerExperienceSystem : Behaviour
{
    public int currentLevel = 1;

    public void getExperienceAmount(int experienceAmount, Transform experienceTransform, bool useExperienceTransform, string extraText) { }
    public void setExperienceMultiplier(float experienceMultiplierAmount, float experienceMultiplierDuration) { }
    public void getSkillPoints(int skillPointsAmount) { }
}

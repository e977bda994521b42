namespace Qorvel;

/// <summary>A character's experience and its levels.</summary>
public class playerExperienceSystem : Behaviour
{
    public void getExperienceAmount(int experienceAmount, Transform experienceTransform, bool useExperienceTransform, string extraText) { }
    public void setExperienceMultiplier(float experienceMultiplierAmount, float experienceMultiplierDuration) { }
    public void getSkillPoints(int skillPointsAmount) { }
}

namespace HollowHunt;

/// <summary>What is noticed from farther away than a step is heard.</summary>
static class Summons
{
    /// <summary>Sends somebody to look there, unless he has found whom he hunts.</summary>
    public static void Call(this findObjectivesSystem mind, Vector3 place)
    {
        bool isLimited = mind.useMaxHearDistance;
        mind.useMaxHearDistance = false;
        mind.checkNoisePosition(place, 1, true, -1);
        mind.useMaxHearDistance = isLimited;
    }
}

using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>A good runner who has lived in the village: he throws bottles where he isn't, and steps aside when one is about to have him.</summary>
sealed class Veteran : Fugitive
{
    /// <summary>Metres.</summary>
    const float Close = 5, Hears = 22;

    /// <summary>Seconds until he does the same again.</summary>
    const float DashesAgain = 1.5f, ThrowsAgain = 20;

    float dashed, threw;

    protected override void Think(Vector3 here)
    {
        base.Think(here);
        float nearest = feared.Count > 0 ? feared.Min(hunter => Vector3.Distance(hunter, here)) : float.PositiveInfinity;
        bool dashes = runs && nearest < Close && Time.Now > dashed + DashesAgain, throws = !runs && nearest < Hears && Time.Now > threw + ThrowsAgain;
        if (dashes) dashed = Time.Now;
        if (throws) threw = Time.Now;
        Hold(KeyCode.LeftControl, dashes);
        Hold(KeyCode.B, throws);
    }
}

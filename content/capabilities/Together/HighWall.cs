using static HollowHunt.HeavyGate;

namespace HollowHunt;

/// <summary>A wall whose edge nobody reaches who stands on the ground, but from somebody's hands he does. Behind it, stairs lead down.</summary>
static class HighWall
{
    const float High = Clips.WallHigh, Wide = 3.4f, Deep = 2.4f, Stairs = 3.8f;

    /// <summary>Metres from the wall to whose back is to it, and from him to who climbs.</summary>
    const float Back = .32f, Apart = .6f;

    /// <param name="at">The foot of the wall, which rises ahead.</param>
    public static void Build(Site at)
    {
        at.Block(stone, new(0, High / 2, Deep / 2), new(Wide, High, Deep));
        at.At(0, 0, Deep + Stairs).Turned(180).Flight(stone, 1.6f, High, Stairs);
        at.Put(Company.Offer(Pairs.LegUp, (new(0, 0, -Back - Apart), 0), (new(0, 0, -Back), 180)));
    }
}

namespace HollowHunt.Tests;

/// <summary>Runs from room to room to see the place, as somebody does who has just bought the game.</summary>
/// <remarks>He looks out for nobody, but turns away from whom he runs into.</remarks>
public class Explorer : Runner
{
    /// <summary>Metres to the next room, and seconds after which one that can't be reached is given up.</summary>
    const float Near = 8, Far = 40, GivesUp = 15;

    /// <summary>Metres at which he has run into somebody.</summary>
    const float Bumps = 1.6f;

    float goneSince;

    protected override void Think(Vector3 here)
    {
        runs = true;
        var bumped = SpawnManager.Instance.monstersSpawned.Find(hunter => Vector3.Distance(hunter.Transform.Position, here) < Bumps);
        if (bumped == null && way.Length > 1 && Time.Now < goneSince + GivesUp) return;

        goneSince = Time.Now;
        var rooms = places.FindAll(place => Vector3.Distance(place.Position, here) is > Near and < Far
            && (bumped == null || Vector3.Dot(place.Position - here, bumped.Transform.Position - here) < 0));
        goal = Chance.Pick(rooms.Count > 0 ? rooms : places).Position;
    }
}

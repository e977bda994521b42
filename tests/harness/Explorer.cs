namespace HollowHunt.Tests;

/// <summary>Runs from room to room to see the place, as somebody does who has just bought the game.</summary>
/// <remarks>He looks out for nobody, but turns round when he runs into somebody.</remarks>
public class Explorer : Runner
{
    /// <summary>Metres to the next room, and seconds after which one that can't be reached is given up.</summary>
    const float Near = 8, Far = 40, GivesUp = 15;

    /// <summary>Metres at which he has run into somebody, and seconds for which he then runs the other way.</summary>
    const float Bumps = 1.6f, Flees = 4;

    const int Choices = 12;

    readonly NavPath tried = new();
    float goneSince, turnedAt = float.NegativeInfinity;

    protected override void Think(Vector3 here)
    {
        runs = true;
        var bumped = Time.Now < turnedAt + Flees ? null
            : SpawnManager.Instance.monstersSpawned.Find(hunter => Vector3.Distance(hunter.Transform.Position, here) < Bumps);
        if (bumped != null) turnedAt = Time.Now;
        else if (way.Length > 1 && Time.Now < goneSince + GivesUp) return;

        goneSince = Time.Now;
        var rooms = places.FindAll(place => Vector3.Distance(place.Position, here) is > Near and < Far);
        for (int i = 0; i < Choices; i++)
        {
            goal = Chance.Pick(rooms.Count > 0 ? rooms : places).Position;
            if (bumped == null || LeadsAway(here, bumped.Transform.Position)) return;
        }
    }

    bool LeadsAway(Vector3 here, Vector3 somebody) =>
        NavMesh.FindPath(here, goal, NavMesh.AllAreas, tried) && tried.Count > 1 && Vector3.Dot(tried[1] - here, somebody - here) < 0;
}

/*
 * Finds what one hunter adds to a frame: it times frames in the waterworks with nobody but the
 * prey, then again with four hunters set on it, and divides the difference by four, so that the
 * cost of the place itself drops out.
 */
namespace HollowHunt.Bench;

class Hunts : Room
{
    const int Hunters = 4;

    public override void Measure()
    {
        foreach (var thing in Waterworks.Map.Build()) Scenes.Current.Add(thing);
        var route = Scenes.Find<AIWayPointPatrol>();
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        Scenes.Current.Add(new("Factions") { factions });
        SceneObject prey = new("Prey") { Position = route.patrolList[0].wayPoints[0].Position };
        Scenes.Current.Add(prey);
        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        int frame = 0;
        // Of 300 sorted times this takes the 151st, about the median, which a few slow frames
        // can't shift. It has to be timed before the hunters come.
        double empty = Enumerable.Range(0, 300).Select(_ => Milliseconds(Frame)).Order().ElementAt(150);

        for (int i = 0; i < Hunters; i++)
        {
            var (hunter, who) = AiTemplate.Make(Bestiary.Monsters[i]);
            who.Transform.Position = route.patrolList[1].wayPoints[i].Position;
            hunter.GetBelow<AINavMesh>(inactiveToo: true).setTarget(prey.Transform);
            Scenes.Current.Add(hunter);
        }
        Measure("one frame of a hunter, its mind and body included", .2, "ms", () => (Milliseconds(Frame) - empty) / Hunters);

        void Frame()
        {
            // it never lets them rest
            var points = route.patrolList[0].wayPoints;
            // Frame 600 moves the prey to waypoint 7, frame 1200 to 14, wrapped to the length of
            // the route.
            if (++frame % 600 == 0) prey.Transform.Position = points[frame / 600 * 7 % points.Count].Position;
            GameLoop.Frame(1 / 60f);
        }
    }
}

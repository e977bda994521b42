/*
 * Lets two sides fight in a scene built anew for each seed, and reports fights without an end,
 * idleness and falls. Begin loads the scene and gathers the fighters, and Measure then steps the
 * game loop until Sides finds fewer than two sides alive or the time is up. The same Begin serves
 * Crowd, which times a frame of a fight in which nobody can die. Tell only prints, for those who
 * stand about.
 */
namespace HollowHunt.Bench;

/// <summary>Ten against ten with mixed weapons, from different seeds, to the end; and what many of them cost.</summary>
/// <remarks>After the room's name: how many fights, or which (6-6), and the weapon for all of them; "tell" for whoever does nothing for some seconds.</remarks>
class Brawls : Room
{
    const float Frame = 1 / 60f, Longest = 240;
    const int Each = 10;

    public override void Measure()
    {
        // A single number counts from 1 and a range takes both ends: "10" gives seeds 1 to 10,
        // "6-6" gives seed 6 alone, and "3-5" three fights.
        int[] which = [.. (Wishes.ElementAtOrDefault(0) ?? "10").Split('-').Select(int.Parse)];
        int first = which.Length > 1 ? which[0] : 1, fights = which[^1] - first + 1;
        string weapon = Wishes.ElementAtOrDefault(1) is { } name and not "tell" ? name : null;
        // With a second wish somebody is looking into certain fights, and the timing is left out.
        if (Wishes.Length < 2) Measure("a frame of 30 fighters with weapons, without drawing", 6, "ms", Crowd());

        int open = 0, won = 0;
        float idle = 0, lowest = 0, seconds = 0;
        for (int seed = first; seed <= which[^1]; seed++)
        {
            // The seed has to be set before the scene is built, so that chance in the building
            // follows from it too.
            Chance.Seed(seed);
            var fighters = Begin(Each, weapon);
            float begun = Time.Now;
            while (Sides(fighters) > 1 && Time.Now < begun + Longest)
            {
                GameLoop.Frame(Frame);
                // It starts from 0, so only heights below zero count, and it is kept over all the
                // fights.
                foreach (var one in fighters) lowest = MathF.Min(lowest, one.Transform.Position.Y);
                // The whole part of the time changes in one frame of each second, and only that
                // frame tells: from 4.99 to 5.01, for example.
                if (Wishes.Contains("tell") && (int)Time.Now != (int)(Time.Now - Frame)) Tell(fighters);
            }
            // If the last of both sides fall together, Sides gives 0, and the fight counts neither
            // as open nor as won by friends.
            if (Sides(fighters) > 1) open++;
            else if (fighters.Exists(one => one.isFriend && !one.Get<health>().dead)) won++;
            seconds += Time.Now - begun;
            var laziest = fighters.MaxBy(one => one.Get<Idleness>().longest);
            if (laziest.Get<Idleness>().longest > 10) Console.WriteLine($"seed {seed}: {laziest.weapon} idle for {laziest.Get<Idleness>().longest:0} s");
            idle = MathF.Max(idle, laziest.Get<Idleness>().longest);
        }
        Figure($"fights without an end; {seconds / fights:0} s each, {won} won by friends", open, 0, "");
        Figure("longest that anybody stood idle", idle, 10, "s");
        Figure("deepest that anybody fell", -lowest, .5, "m");
    }

    /// <summary>
    /// Only the returned function is timed. The 300 frames before it, five seconds, bring the
    /// fighters into the fight, and with nobody dying each round has the same 30 to move.
    /// </summary>
    static Func<double> Crowd()
    {
        Chance.Seed(1);
        var fighters = Begin(15, null);
        // nobody falls meanwhile
        foreach (var one in fighters) one.Get<health>().setInvincibleState(true);
        for (int i = 0; i < 300; i++) GameLoop.Frame(Frame);
        return () => Milliseconds(() => GameLoop.Frame(Frame));
    }

    static List<Fighter> Begin(int each, string weapon)
    {
        // Part of a weapon's name is enough, and all weapons whose names contain it are used; null
        // stands for the whole armoury.
        string[] weapons = weapon == null ? [.. Fighter.Arms.Keys] : [.. Fighter.Arms.Keys.Where(name => name.Contains(weapon))];
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Brawl", () => Skirmish.Build(each, weapons)));
        Scenes.Load(0);
        GameLoop.Frame(Frame);
        return Scenes.FindAll<Fighter>();
    }

    /// <summary>
    /// Gives 2 while both sides have somebody alive, 1 when one is left and 0 when nobody is.
    /// </summary>
    static int Sides(List<Fighter> fighters) => fighters.Where(one => !one.Get<health>().dead).Select(one => one.isFriend).Distinct().Count();

    static void Tell(List<Fighter> fighters)
    {
        // Only the living who have been idle for more than 4 s get a line, well before the 10 s at
        // which the figure fails.
        foreach (var one in fighters.Where(one => !one.Get<health>().dead && one.Get<Idleness>().Now > 4))
        {
            var (mind, who) = (one.Get<findObjectivesSystem>(), one.Get<playerController>());
            var place = one.Transform.Position;
            Console.WriteLine(string.Join(' ', $"{Time.Now,6:0}", one.isFriend ? "friend" : "foe   ", $"{one.weapon,-14}{one.Get<health>().healthAmount,4:0}",
                $"{place.X,6:0.0}{place.Z,6:0.0}", mind.attackType, mind.onSpotted ? "fights" : "", $"{mind.getDistanceToTarget():0.0} m",
                mind.insideMinDistanceToAttack ? "near" : "", mind.canUseAttackActive ? "may strike" : "",
                one.SceneObject.GetAll<AICombatBrain>().Exists(brain => brain.waitToActivateAttackActive) ? "waits" : "", mind.AIPaused ? "PAUSED" : "",
                who.mainPlayerActionSystem?.currentActionName, who.canMove ? "" : "can't move", one.Get<ragdollActivator>().isRagdollActive() ? "lies" : "",
                one.Get<AINavMesh>() is var way && way.navMeshPaused ? "WAY PAUSED" : way.followingTarget ? "goes" : "stands", way.getCurrentTarget()?.Name,
                mind.checkIfTargetVisible(0) ? "" : "sees nothing", $"{mind.currentAngleWithTarget:0} degrees",
                mind.targetToAttack?.Get<health>() is { BlowsPass: true } ? "prey lies" : "",
                $"idle {one.Get<Idleness>().Now:0}"));
        }
    }
}

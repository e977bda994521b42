using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>How long one that hunts stands before somebody or goes round him, while neither of them does anything new.</summary>
/// <remarks><c>bench/run Standoffs "Idle Hands" 75</c> has each of them meet one who stands and looks at it, one who does what its card says, and one who
/// does the opposite, and plays on for so many seconds of the hunt; with <c>"Tuft, Pip"</c> behind that, only these. With a fourth word each half second is
/// told.</remarks>
sealed class Standoffs : Room
{
    const float Frame = 1 / 60f, Wandering = 30;

    /// <summary>Metres within which somebody waits for it to do something, and seconds for which it may let him.</summary>
    const float Near = 4, Most = 6;

    readonly SpawnManager spawner = new();

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Current.Add(new("Spawner") { spawner });
        var map = Gazetteer.Maps.First(map => map.Name.Contains(Wishes.ElementAtOrDefault(0) ?? "Idle Hands", StringComparison.OrdinalIgnoreCase));
        float seconds = float.Parse(Wishes.ElementAtOrDefault(1) ?? "75");
        string[] names = Wishes.ElementAtOrDefault(2)?.Split(',', StringSplitOptions.TrimEntries) ?? [""];
        foreach (var monster in Catalogue.Monsters.Where(monster => names.Any(name => monster.Name.Contains(name, StringComparison.OrdinalIgnoreCase))))
        {
            Tell("it lets one who stands wait for", static player => new Looker { player = player });
            Tell("one who does what its card says", static player => new Obedient { player = player });
            Tell("one who does the opposite", static player => new Defiant { player = player });

            void Tell(string what, Func<playerController, Runner> manner) => Figure($"{monster.Name}: {what}", Meet(map, monster, seconds, manner), Most, "s");
        }
    }

    float Meet(Map map, MonsterData monster, float seconds, Func<playerController, Runner> manner)
    {
        Chance.Seed(1);
        spawner.monsters = [monster];
        Scenes.Load(HuntScene.NameOf(map));
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        var plays = manner(player);
        Scenes.Current.Add(new("Player") { plays });
        var mind = spawner.monstersSpawned[0].Get<Mind>();
        float idle = 0, longest = 0;
        for (float passed = -Wandering; !player.isPlayerDead() && passed < seconds; passed += Frame)
        {
            GameLoop.Frame(Frame);
            // it strikes, goes away, or runs after him
            bool acts = mind.Now is Rears or Seizes or Misses or DragsOut or Rolls or Scatters
                || mind.SceneObject.Tag == Passers.Hunter && mind.Get<Body>().Velocity.Length() > 1;
            idle = passed > 0 && mind.Distance < Near && !acts && player.isCharacterVisibleToAI() && mind.IsClearTo(player) ? idle + Frame : 0;
            longest = MathF.Max(longest, idle);
            if (Wishes.Length > 3 && Maths.Repeat(passed, .5f) < Frame)
                Console.WriteLine($"  {plays.GetType().Name} {passed,5:0.0} {mind.Now,-10} {mind.Distance,5:0.0} m {(mind.IsSeen ? "seen" : "    ")} "
                    + $"{(mind.Senses.isOnSpotted() ? "spots" : "     ")} {(mind.SceneObject.Tag == Passers.Hunter ? "kills" : "     ")} "
                    + $"{(mind.Prey is { } prey && mind.Notices(prey.SceneObject) ? "minds" : "     ")} {(mind.HasLostTrack ? "lost" : "    ")} "
                    + $"{mind.Get<Body>().Velocity.Length():0.0} m/s");
        }
        if (Wishes.Length > 3) Console.WriteLine(player.isPlayerDead() ? "  dies" : "  lives");
        return longest;
    }

    /// <summary>Stands there, and looks at whatever comes.</summary>
    class Looker : Runner
    {
        protected Mind Hunter => SpawnManager.Instance.monstersSpawned[0].Get<Mind>();

        protected override void Think(Vector3 here) => watched = Hunter.Distance < 25 ? Hunter.Transform.Position : null;
    }

    /// <summary>Runs to and fro before it, and looks where he shouldn't.</summary>
    sealed class Defiant : Looker
    {
        const float Before = 12, Far = 2.5f, Each = 1.1f;

        bool LooksAtIt => Hunter.creature.Name is "Tallow" or "Hold Still";

        protected override void Think(Vector3 here)
        {
            base.Think(here);
            if (!LooksAtIt && watched is { } there) watched = here * 2 - there;
            runs = Hunter.Distance < Before && !LooksAtIt;
            if (!runs) return;

            var side = Vector3.Cross(Vector3.UnitY, (Hunter.Transform.Position - here).WithY(0).Normalized);
            side *= Maths.Repeat(Time.Now, Each * 2) < Each ? Far : -Far;
            goal = NavMesh.Raycast(here, here + side, NavMesh.AllAreas, out var wall) ? wall.Position : here + side;
        }
    }
}

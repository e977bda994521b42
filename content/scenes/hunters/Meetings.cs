namespace HollowHunt;

/// <summary>One monster after the other finds somebody who only stands there: to see how it greets, strikes and kills.</summary>
public static class Meetings
{
    const float Length = 22, Width = 7, Height = 3.4f;

    public static readonly SceneRecipe Recipe = new("Meetings", () => Build(new Visitors())),
        /// <summary>In every way of every monster, each as long as anybody looks.</summary>
        Kills = new("Last Sights", () => Build(new Killers()));

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    static readonly Material floor = new() { Surface = SurfaceKind.Tiles, Color = new(.4f, .42f, .4f) },
        wall = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .52f, .46f), Wear = .7f };

    static IEnumerable<SceneObject> Build(Visitors visitors)
    {
        yield return new("Air")
        {
            new Atmosphere { FogDensity = .03f, FogColor = new(.09f, .11f, .12f), AmbientAround = new(.1f, .11f, .12f), AmbientBelow = new(.06f, .06f, .06f) }
        };
        yield return new("Hall")
        {
            new NavSurface(),
            Part(floor, new(0, -.5f, Length / 2 - 3), new(Width, 1, Length)), Part(wall, new(0, Height + .5f, Length / 2 - 3), new(Width, 1, Length)),
            Part(wall, new(-Width / 2, Height / 2, Length / 2 - 3), new(.2f, Height, Length)),
            Part(wall, new(Width / 2, Height / 2, Length / 2 - 3), new(.2f, Height, Length)), Part(wall, new(0, Height / 2, -3), new(Width, Height, .2f)),
            Part(wall, new(0, Height / 2, Length - 3), new(Width, Height, .2f)),
        };
        for (int i = 0; i < 3; i++) yield return new("Lamp")
        {
            Position = new(0, Height - .3f, 1.5f + i * 6),
            Parts = [new Light { Color = new(1, .84f, .62f), Intensity = 3.4f, Range = 9, CastsShadows = i == 0 }]
        };

        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        yield return new("Sides") { factions };

        playerController player = new();
        JumpScare scare = new() { isJumpScareActive = true };
        var survivor = PlayerTemplate.Make(player);
        player.SceneObject.Add(scare);
        yield return survivor;
        (visitors.player, visitors.scare) = (player, scare);
        yield return new("Visitors") { visitors };
    }

    /// <summary>All, or those for whom --hunters asks.</summary>
    internal static Creature[] Chosen => SpawnManager.Instance is { monsters: { Count: > 0 } asked }
        ? [.. Bestiary.Monsters.Where(creature => asked.Exists(one => one.Name == creature.Name))] : Bestiary.Monsters;

    static SceneObject Part(Material material, Vector3 at, Vector3 size) =>
        new("Part") { Position = at, Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()] };

    class Visitors : Behaviour
    {
        public playerController player;
        public JumpScare scare;

        protected override void OnStart() => StartRoutine(Steps());

        protected virtual IEnumerator<Wait> Steps()
        {
            for (int i = 0; ; i++)
            {
                var (visitor, who) = Hunter.Make(Chosen[i % Chosen.Length]);
                who.Transform.SetPose(new(0, 0, 14), Quaternion.Euler(0, 180, 0));
                Scenes.Current.Add(visitor);
                yield return Wait.Until(() => player.isDead);
                yield return Wait.Seconds(4);

                scare.ResetCamera();
                scare.isJumpScareActive = true;
                visitor.Destroy();
                applyDamage.resurrectCharacter(player.SceneObject);
                yield return Wait.Until(() => !player.isDead);
                player.Transform.SetPose(default, Quaternion.Identity);
                // nobody has time for the peace after a revival
                player.SceneObject.Get<health>().setInvincibleStateDuration(.01f);
            }
        }
    }

    sealed class Killers : Visitors
    {
        protected override IEnumerator<Wait> Steps()
        {
            // the others of a flock, and whoever is long, still touch him
            player.SceneObject.Get<health>().setInvincibleState(true);
            foreach (var creature in Chosen)
                foreach (var kill in creature.Kills)
                {
                    var (killer, who) = Hunter.Make(creature);
                    who.Transform.SetPose(new(0, 0, 2), Quaternion.Euler(0, 180, 0));
                    killer.GetBelow<FaceToFace>().Kill = kill;
                    Scenes.Current.Add(killer);
                    yield return Wait.Frame;
                    scare.DoJumpscare(who, killer);
                    yield return Wait.Seconds(Rhythm.Silence + Rhythm.Seen);

                    scare.ResetCamera();
                    // it would only go on
                    who.Transform.Position = new(0, 0, 14);
                    yield return Wait.Frame;
                    killer.Destroy();
                }
        }
    }
}

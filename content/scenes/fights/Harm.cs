namespace HollowHunt;

/// <summary>A player is hurt from one side after the other, dies and comes back, over and over: to see how that looks and feels.</summary>
public static class Harm
{
    public static readonly SceneRecipe Recipe = new("Harm", () => Build(fromBehind: false)),
        FromBehind = new("Harm from behind", () => Build(fromBehind: true));

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    static readonly Material floor = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .4f, .3f) },
        wall = new() { Surface = SurfaceKind.Plaster, Color = new(.55f, .57f, .52f), Wear = .6f };

    static IEnumerable<SceneObject> Build(bool fromBehind)
    {
        const float size = 12, height = 3.2f;
        yield return new("Air") { new Atmosphere { FogDensity = .02f, FogColor = new(.1f, .12f, .14f) } };
        yield return Part("Floor", floor, new(0, -.5f, 0), new(size, 1, size));
        foreach (int side in (int[])[-1, 1])
        {
            yield return Part("Wall", wall, new(side * size / 2, height / 2, 0), new(.2f, height, size));
            yield return Part("Wall", wall, new(0, height / 2, side * size / 2), new(size, height, .2f));
        }
        yield return new("Lamp") { Position = new(1, 2.8f, 1.5f), Parts = [new Light { Color = new(1, .85f, .65f), Intensity = 5, Range = 14 }] };

        var player = PlayerTemplate.Make(fromBehind: fromBehind);
        SceneObject attacker = new("Attacker");
        yield return player;
        yield return attacker;
        yield return new("Torment") { new Torment { Victim = player.Transform.Children[0].SceneObject, Attacker = attacker } };
    }

    static SceneObject Part(string name, Material material, Vector3 at, Vector3 size) =>
        new(name) { Position = at, Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()] };

    sealed class Torment : Behaviour
    {
        public SceneObject Victim, Attacker;

        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                yield return Wait.Seconds(1);
                foreach (var from in (Vector3[])[new(-4, 0, 0), new(4, 0, 1), new(0, 0, -4)])
                {
                    Attacker.Transform.Position = Victim.Transform.ToWorldPoint(from);
                    applyDamage.checkToDamageQorvelCharacterExternally(25, Victim, Attacker);
                    yield return Wait.Seconds(1);
                }
                applyDamage.killCharacter(Attacker, Victim, Victim.Transform.Forward, Victim.Transform.Position + new Vector3(0, 1.3f, 0), Attacker, false);
                yield return Wait.Seconds(4);

                applyDamage.resurrectCharacter(Victim);
                yield return Wait.Seconds(6);
            }
        }
    }
}

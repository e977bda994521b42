namespace HollowHunt;

/// <summary>A square sail that falls from its yard and is furled again, and fills with wind; a pennant shows where it blows.</summary>
sealed class Rigging : Behaviour
{
    public const string Hoist = "Set or furl the sail";

    /// <summary>Metres that the sail is high and wide, how far it bellies out, and seconds in which it is set.</summary>
    const float High = 2, Wide = 2.7f, Belly = .5f, Setting = 1.4f;

    const int Rows = 7, Columns = 8;

    static readonly Material
        canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .16f, .09f), Size = .5f },
        ribbon = new() { Surface = SurfaceKind.Cloth, Color = new(.9f, .75f, .2f), Size = .4f };
    static readonly Sound flaps = new("sail flaps", 3, i =>
        Wave.Noise(.5f, 60 + i).Low(600 + 90 * i).Struck(.16f).With(Wave.Noise(.4f, 70 + i).Band(1500, 1).Struck(.07f), .5f, .06f).Loud(-22).Samples);

    public boatController boat;
    public Transform sail, cloth, bundle;

    readonly SoundSource source = new() { NearDistance = 4, FarDistance = 50 };
    float set, filled;

    /// <param name="foot">Where its mast stands.</param>
    public static void Give(SceneObject vehicle, SceneObject chassis, boatController boat, Vector3 foot)
    {
        SceneObject yard = new("Yard") { Position = foot + new Vector3(0, 3.6f, .08f) }, looks = new("Looks"),
            cloth = new("Sail") { new MeshRenderer { Mesh = Sail(), Material = canvas } },
            spar = new("Spar") { new MeshRenderer { Mesh = Round("Spar", .035f, 0), Material = Stuffs.Oak } },
            rolled = new("Furled sail") { new MeshRenderer { Mesh = Round("Furled sail", .085f, -.08f), Material = canvas } };
        foreach (var part in (SceneObject[])[cloth, rolled, spar, looks]) yard.Add(part);
        SceneObject vane = new("Pennant") { Position = foot + new Vector3(0, 3.95f, 0), Parts = [new MeshRenderer { Mesh = Pennant(), Material = ribbon }] };
        chassis.Add(yard);
        chassis.Add(vane);
        windOnObjectState wind = new();
        vehicle.Add(wind);
        (boat.sailTransform, boat.sailDirectionTransform) = (yard.Transform, looks.Transform);
        (boat.windDirectionTransform, boat.mainWindOnObjectState) = (vane.Transform, wind);
        boat.sailRotationClamp = 80;
        boat.sailRotationAmount = 55;
        (boat.sailRotationSpeed, boat.sailWindSpeedMultiplier) = (4, 210);
        (boat.showWindDirectionObject, boat.windDirectionRotationSpeed) = (true, 3);
        boat.ignoreWindForcesIfNotDrivingBoat = true;
        Rigging rigging = new() { boat = boat, sail = yard.Transform, cloth = cloth.Transform, bundle = rolled.Transform };
        yard.Add(new SceneObject("Flapping") { rigging.source });
        vehicle.Add(rigging);
        boat.eventOnActiveSail.Add(rigging.Flap);
        boat.eventOnDeactiveSail.Add(rigging.Flap);
    }

    protected override void OnFrame()
    {
        set = Maths.MoveTowards(set, boat.sailActive ? 1 : 0, Time.FrameTime / Setting);
        float pulls = boat.sailActive && boat.mainWindOnObjectState.isWindDetected() ? boat.windAirSpeedMultiplier : 0;
        filled = float.Lerp(filled, MathF.Max(pulls, .12f), Maths.Approach(3, Time.FrameTime));
        // it trembles when it catches none
        float flutter = (1 - filled) * .15f * MathF.Sin(Time.Now * 17) * (boat.mainWindOnObjectState.isWindDetected() ? 1 : 0);
        cloth.LocalScale = new(1, MathF.Max(set, .01f), filled + flutter);
        cloth.SceneObject.Active = set > .01f;
        bundle.SceneObject.Active = set < .5f;
    }

    void Flap()
    {
        if (Time.Now > .5f) source.PlayOnce(flaps);
    }

    /// <summary>Hangs from its yard, and is a little wider at its foot.</summary>
    static Mesh Sail()
    {
        MeshBuilder cloth = new();
        for (int i = 0; i < Rows; i++)
            for (int j = 0; j < Columns; j++)
            {
                Vector3 a = At(i + 1, j), b = At(i, j), c = At(i, j + 1), d = At(i + 1, j + 1);
                cloth.Quad(a, b, c, d);
                cloth.Quad(d, c, b, a);
            }
        return cloth.Build("Sail");

        static Vector3 At(int row, int column)
        {
            float down = (float)row / Rows, aside = (float)column / Columns;
            return new((aside - .5f) * Wide * (.88f + .12f * down), -down * High,
                .04f + Belly * (.35f + .65f * MathF.Sin(aside * MathF.PI)) * MathF.Sin((.08f + .8f * down) * MathF.PI));
        }
    }

    static Mesh Round(string name, float thick, float high) =>
        new MeshBuilder().Cylinder(new(-Wide / 2, high, .04f), new(Wide / 2, high, .04f), thick).Build(name);

    static Mesh Pennant()
    {
        MeshBuilder band = new();
        for (int i = 0; i < 4; i++) band.Box(new(0, 0, .12f + i * .17f), new(.012f, .17f - i * .035f, .17f));
        return band.Build("Pennant");
    }
}

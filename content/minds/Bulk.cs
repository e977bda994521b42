namespace HollowHunt;

/// <summary>As solid as it looks: whoever walks into it has been caught, however early it is, and whom it spares gets no farther.</summary>
/// <remarks>Nobody pushes it along, and no eye gets into a body.</remarks>
public class Bulk : Behaviour
{
    /// <summary>Metres within which somebody is looked at.</summary>
    const float Near = 4;

    /// <summary>Metres between the middles of two who touch.</summary>
    const float Shoulders = .66f;

    /// <summary>Metres that stay free before his eyes.</summary>
    const float Free = .34f;

    /// <summary>Metres from his crown down to them.</summary>
    const float Crown = .12f;

    /// <summary>Metres by which he is too near if he touches it at all.</summary>
    const float Touched = .01f;

    /// <summary>Metres that stay free before his eyes while it harms nobody yet: nobody who runs into it gets into its face.</summary>
    const float Aloof = .55f;

    /// <summary>Seconds ahead for which that holds: whoever runs is there in the next frame.</summary>
    const float Ahead = .04f;

    /// <summary>The share of a face's height that is around its middle.</summary>
    const float Round = .42f;

    /// <summary>Metres of a large face that count.</summary>
    const float Widest = 1;

    /// <summary>How many times its height a large face is away when whoever runs straight into it is caught: he can see it whole.</summary>
    const float Whole = 1.3f;

    /// <summary>Metres at which whoever runs straight into a large one is caught at most.</summary>
    const float Farthest = 1.4f;

    /// <summary>Metres by which one of them stands higher so that they pass.</summary>
    const float Over = 1.4f;

    /// <summary>Metres at which a body is over his head.</summary>
    const float Overhead = 1.9f;

    /// <summary>Metres a second by which he gives way for each metre that he is too near.</summary>
    const float Yields = 10;

    /// <summary>The least of his steps that leads towards it, as a cosine.</summary>
    const float Towards = .35f;

    readonly List<Flesh> parts = [];
    Mind mind;
    Guise guise;
    Bearing bearing;
    bool lets;

    protected override void OnStart()
    {
        (mind, guise) = (Get<Mind>(), Get<Guise>());
        bearing = guise?.bodies[0].Get<Bearing>();
        foreach (var body in guise?.bodies ?? [Get<Animator>()]) parts.AddRange(Flesh.Of(mind.creature, body));
    }

    protected override void OnPhysicsStep()
    {
        if (mind.Player is not { } him) return;
        LetThrough(him, IsOverhead && !mind.Mercy.Kills
            || guise is { bodies.Count: > 1 }
                && (mind.Now is Scatters || mind.State<Scatters>()?.IsCharged == true || mind.GoesOff || !mind.IsSentOut));
        // one that only stands there in a blackout has gone a moment later
        bool runsInto = mind.IsSentOut && mind.IsPrey(him.SceneObject) && !lets && mind.Blackout is not { IsOn: true } && RunsInto(him);
        if (mind.Distance > Near || him.isPlayerDead() || Seizes.HolderOf(him) != null || Meets(him, runsInto) is not { } met) return;

        if (Reaches(him, met))
        {
            mind.Mercy.Take(him, Taken.Touched);
            return;
        }

        var way = (met.There - him.Transform.Position).WithY(0).Normalized;
        // whoever only stands there isn't touched, nor made to move
        if (!GoesTowards(him, met.There) && !(runsInto && GoesTowards(him, Transform.Position))) return;

        if (runsInto)
        {
            mind.Mercy.Take(him, Taken.RunInto);
            if (him.isPlayerDead()) return;

            // whoever has just been given another chance only gets no farther
        }
        var body = him.mainRigidbody;
        body.Velocity -= way * MathF.Max(0, Vector3.Dot(body.Velocity, way) + met.Deep * Yields);
    }

    static bool GoesTowards(playerController him, Vector3 there) =>
        Vector3.Dot(him.currentMoveInput, (there - him.Transform.Position).WithY(0).Normalized) >= Towards;

    /// <summary>His way leads through the middle of it.</summary>
    bool RunsInto(playerController him) =>
        Vector3.Cross(him.currentMoveInput.Normalized, (Transform.Position - him.Transform.Position).WithY(0)).Length() < mind.creature.Core;

    /// <summary>A large head, or the hand of the first of several, is at his eyes before its feet are at his.</summary>
    bool Reaches(playerController him, Met met) => !lets && mind.Now is Comes && mind.Mercy.Kills
        && (guise is { bodies.Count: > 1 }
            || mind.IsFaced && met.Skin < Free
                && ((met.There - Transform.Position).WithY(0).Length() < mind.creature.Core || guise == null && IsOnFace(met.There)))
        && mind.IsClearTo(him);

    /// <summary>One with a long neck has its face far ahead of itself.</summary>
    bool IsOnFace(Vector3 there) =>
        Vector3.Distance(there, Guise.FaceOf(SceneObject, mind.creature.Face)) < MathF.Min(mind.creature.Face.Height, Widest);

    /// <summary>It goes along the ceiling, and whoever is below it hasn't run into anybody.</summary>
    bool IsOverhead => guise != null && guise.bodies[0].Transform.Position.Y > Transform.Position.Y + Overhead;

    /// <summary>The unseen one isn't in his way, and if there are several, they run apart before him.</summary>
    void LetThrough(playerController him, bool state)
    {
        if (state == lets) return;

        lets = state;
        if (guise.bodies.Count > 1) guise.PartsFor = state ? him.mainRigidbody : null;
        Physics.Ignore(Get<playerController>().capsule, him.capsule, state);
        foreach (var body in guise.bodies)
            if (body.Get<Collider>() is { } skin) Physics.Ignore(skin, him.capsule, state);
    }

    /// <summary>The part of it that he is upon most, by how many metres too near, and how many are left between his eyes and its skin.</summary>
    readonly record struct Met(Vector3 There, float Deep, float Skin);

    Met? Meets(playerController him, bool runsInto)
    {
        var feet = him.Transform.Position;
        if (MathF.Abs(feet.Y - Transform.Position.Y) > Over || bearing?.LetsPass(him) == true) return null;

        Met met = new(default, 0, float.PositiveInfinity);
        if (bearing is { IsSolid: false })
        {
            if (bearing.Catches(him)) met = met with { There = Transform.Position, Deep = Touched };
        }
        else if (guise == null || !lets)
        {
            // what is seen of it may have made room for him
            Stand(Transform.Position);
            foreach (var body in guise?.bodies ?? []) Stand(body.Transform.Position);
        }

        var eyes = feet + new Vector3(0, him.capsule.Height - Crown, 0) + him.mainRigidbody.Velocity.WithY(0) * Ahead;
        float free = mind.IsSentOut ? Free : Aloof;
        var face = mind.creature.Face;
        var middle = Guise.FaceOf(SceneObject, face);
        float round = free + MathF.Min(face.Height, Widest) * Round;
        Try(middle, Vector3.Distance(eyes, middle), runsInto ? MathF.Max(round, MathF.Min(face.Height * Whole, Farthest)) : round);
        foreach (var part in parts)
            if (part.NearestTo(eyes, free) is { } there)
            {
                float far = Vector3.Distance(eyes, there);
                Try(there, far, free);
                met = met with { Skin = MathF.Min(met.Skin, far) };
            }
        return met.Deep > 0 ? met : null;

        void Stand(Vector3 there) => Try(there, (there - feet).WithY(0).Length(), Shoulders);

        void Try(Vector3 there, float far, float least)
        {
            if (least - far > met.Deep) met = met with { There = there, Deep = least - far };
        }
    }
}

namespace HollowHunt;

/// <summary>Whoever has his killer before his eyes when it has him loses nothing of it: from then on its face only comes nearer.</summary>
partial class FaceToFace
{
    /// <summary>The share of its distance that is left when it screams.</summary>
    const float Screamed = .74f;

    /// <summary>The share of its distance that is left when it has come as near as it does.</summary>
    const float Came = .84f;

    /// <summary>The share of its distance that is left after its jolt.</summary>
    const float Jolted = .9f;

    /// <summary>How many times its usual distance it is away at least, however near he saw it.</summary>
    const float Least = .7f;

    /// <summary>How many times its usual distance it is away at most, however far he saw it.</summary>
    const float Most = 1.1f;

    /// <summary>The share of the picture, from its middle, in which a whole face is.</summary>
    const float Edge = .97f;

    /// <summary>The share of a face's height that each of its spots stands for.</summary>
    const float Around = .0625f;

    /// <summary>Degrees by which the view tips over at its jolt for each time its distance by which it would otherwise have leapt at him.</summary>
    const float Tips = 30;

    /// <summary>The share of its first turn to him that he doesn't see: it looks at him already.</summary>
    const float Turned = .7f;

    /// <summary>Null for whoever saw nobody come, or hid.</summary>
    Touch? touch;

    /// <summary>Its face alone, from the side from which it is shown, where more than that would have to be farther away.</summary>
    Face Closer(Face shows) => shows.Bone == creature.Face.Bone && shows.Height > creature.Face.Height
        ? creature.Face with { Turn = shows.Turn } : shows;

    float NoFartherThanBefore(float far, float passed)
    {
        float usual = DistanceTo(First), before = MathF.Min(touch.Value.Far / MathF.Tan(Kill.View / 2 * Maths.Radians), usual * Most);
        float comes = float.Lerp(1, Screamed, Maths.SmoothStep(passed / Lunge)) * float.Lerp(1, Came, NearAt(passed))
            * float.Lerp(1, Jolted, Kill.Jolt.Done(passed));
        return MathF.Min(far, MathF.Max(before * comes, usual * Least));
    }

    /// <summary>Metres from which all of its face is in the picture, as it looks now.</summary>
    float WholeFrom(Vector3 middle, Quaternion looks)
    {
        var back = looks.Inverted;
        var away = Vector3.Transform(-ahead, back);
        float high = MathF.Tan(eye.FieldOfView / 2 * Maths.Radians) * Edge, wide = high * eye.Aspect, around = First.Height * Around, far = 0;
        foreach (var spot in Spots(First))
        {
            var at = Vector3.Transform(spot - middle, back);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                far = MathF.Max(far, MathF.Max((side * at.X + around - wide * at.Z) / (wide * away.Z - side * away.X),
                    (side * at.Y + around - high * at.Z) / (high * away.Z - side * away.Y)));
        }
        return far;
    }

    /// <summary>One that is as near as it can be has no room left to leap.</summary>
    float JoltsOver => Kill.Jolt.Over + (touch == null ? 0 : MathF.CopySign((Kill.Jolt.From - 1) * Tips, Kill.Jolt.Over));

    /// <summary>Where its movement is: he has seen it come.</summary>
    float ClipAt(float passed) => touch == null ? (1 + passed / Silence) * Rhythm.Hush
        : Rhythm.Hush + float.Lerp(Turned, 1, (passed + Silence) / (Lunge + Silence)) * Lunge;

    /// <summary>The share of all other light that is left: it doesn't go all at once before his eyes, and the world doesn't turn over all at once.</summary>
    float DarkAt(float passed) => touch == null ? Kill.Dark : float.Lerp(1, Kill.Dark, Maths.SmoothStep(1 + passed / Silence));
    float OverAt(float passed) => touch == null ? Kill.Over : Kill.Over * Maths.SmoothStep((passed + Silence) / (Lunge + Silence));

    /// <summary>How he saw its face at that moment.</summary>
    /// <param name="Far">How many metres away it was, for each by which half the height of his view grows with a metre.</param>
    /// <param name="Off">Degrees by which he has to turn his view for it to be in the middle.</param>
    readonly record struct Touch(float Far, Vector3 Off)
    {
        /// <summary>Metres within which a killer is at hand.</summary>
        const float AtHand = 1.5f;

        /// <summary>Metres within which one is at hand that holds him.</summary>
        const float Held = 3;

        /// <summary>Degrees from the middle of his view at which he sees it.</summary>
        const float Sees = 60;

        /// <summary>The most of those degrees that are left: its face is in the picture.</summary>
        static readonly Vector3 most = new(9, 18, 0);

        public static Touch? Of(SceneObject killer, Creature creature, bool holds)
        {
            if (Qorvel_Utils.findMainPlayerOnScene()?.Get<usingDevicesSystem>()?.mainCamera is not { } eyes) return null;

            var face = eyes.Transform.ToLocalPoint(Guise.FaceOf(killer, creature.Face));
            var body = (killer.Transform.Position - eyes.Transform.Position).WithY(0);
            // it may hold its face over him, or beside itself
            if (MathF.Min(face.Length(), body.Length()) > (holds ? Held : AtHand)
                || Vector3.Angle(Vector3.UnitZ, face) > Sees && Vector3.Angle(eyes.Transform.Forward.WithY(0), body) > Sees) return null;

            face.Z = MathF.Abs(face.Z);
            Vector3 off = new(MathF.Atan2(face.Y, face.Z) / Maths.Radians, -MathF.Atan2(face.X, face.Z) / Maths.Radians, 0);
            return new(face.Length() * MathF.Tan(eyes.FieldOfView / 2 * Maths.Radians), Vector3.Clamp(off, -most, most));
        }
    }
}

namespace HollowHunt;

/// <summary>Rolls on its legs; where it stands, it turns its side to whoever may be there, for that is where its ears are.</summary>
public sealed class Wheeling : Bearing
{
    public Cartwheels form;

    /// <summary>Metres a second below which it stands.</summary>
    const float Stands = .35f;

    /// <summary>Shares in a second by which it turns its side to somebody.</summary>
    const float Turns = 2.6f;

    /// <summary>Degrees by which it wobbles, as a coin does.</summary>
    const float Wobbles = 11;

    /// <summary>Degrees by which it leans into a bend for each that it turns in a second.</summary>
    const float Leans = .12f;

    /// <summary>Degrees by which it leans at most.</summary>
    const float MostLean = 24;

    float rolled, aside = 1, leans, wobbles;
    Vector3 went = Vector3.UnitZ;
    Transform[] bones;
    float[] degrees;

    protected override void Begin()
    {
        bones = Array.ConvertAll(form.Bones, Animator.GetBone);
        degrees = new float[bones.Length];
    }

    protected override void Take()
    {
        float frame = Time.FrameTime;
        if (frame <= 0) return;

        var goes = Walker.Get<Body>().Velocity.WithY(0);
        float speed = goes.Length(), bends = 0;
        aside = Maths.MoveTowards(aside, speed < Stands ? 1 : 0, frame * Turns);
        if (speed > Stands)
        {
            bends = MathF.Atan2(Vector3.Cross(went, goes).Y, Vector3.Dot(went, goes)) / Maths.Radians / frame;
            went = goes;
        }
        leans = float.Lerp(leans, Math.Clamp(bends * Leans, -MostLean, MostLean), Maths.Approach(5, frame));
        wobbles += frame * (1 + speed * .4f);

        float before = rolled;
        rolled += Vector3.Dot(goes, Walker.Forward) * frame / form.Step;
        // it comes to rest on one foot
        if (aside > 0) rolled = float.Lerp(rolled, MathF.Round(rolled), Maths.Approach(6 * aside, frame));
        if (MathF.Round(rolled) != MathF.Round(before)) Get<SoundSource>().PlayOnce(Mind.creature.Tread);

        Transform.Rotation *= Quaternion.Euler(0, Wobbles * MathF.Sin(wobbles * 1.7f), Wobbles * .5f * MathF.Sin(wobbles * 2.3f) - leans)
            * Quaternion.Euler(0, 90 * (1 - Maths.SmoothStep(aside)), 0);
        form.Lie(rolled, degrees);
        for (int i = 0; i < bones.Length; i++) bones[i].LocalRotation = Quaternion.Euler(0, 0, degrees[i]);
    }
}

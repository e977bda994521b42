namespace Qorvel;

/// <summary>Brings somebody through a few places within some time: onto a ladder, over an edge. All is seen from what he goes to, which may move.</summary>
public sealed class Approach
{
    readonly Transform who, on;
    readonly (float Time, Quaternion Turn)[] turns;
    readonly Curve x, y, z;
    float passed;

    /// <param name="places">Seconds from the beginning, and where he is by then; he begins where he is now.</param>
    public Approach(Transform who, Transform on, params (float Time, Vector3 Place, Quaternion Turn)[] places)
    {
        (this.who, this.on) = (who, on);
        places = [(0, on.ToLocalPoint(who.Position), on.Rotation.Inverted * who.Rotation), .. places];
        turns = [.. places.Select(place => (place.Time, place.Turn))];
        Curve Through(Func<Vector3, float> number) => new([.. places.Select(place => (place.Time, number(place.Place)))]);
        x = Through(place => place.X);
        y = Through(place => place.Y);
        z = Through(place => place.Z);
    }

    /// <summary>The share of the time that is over.</summary>
    public float Share => passed / turns[^1].Time;

    /// <summary>For one physics step; false once he is there.</summary>
    public bool GoOn(float seconds)
    {
        passed = MathF.Min(passed + seconds, turns[^1].Time);
        int next = Math.Max(1, Array.FindIndex(turns, turn => turn.Time >= passed));
        var (from, to) = (turns[next - 1], turns[next]);
        var turn = Quaternion.Slerp(from.Turn, to.Turn, Maths.SmoothStep((passed - from.Time) / (to.Time - from.Time)));
        who.SetPose(on.ToWorldPoint(new(x.At(passed), y.At(passed), z.At(passed))), Quaternion.Normalize(on.Rotation * turn));
        return passed < turns[^1].Time;
    }
}

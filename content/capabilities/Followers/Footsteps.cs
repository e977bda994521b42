namespace HollowHunt;

/// <summary>The way somebody went, step by step, for whoever wants to come after him where no map shows a way.</summary>
public sealed class Footsteps
{
    /// <summary>Metres from one to the next, and how many are remembered.</summary>
    const float Apart = .5f;
    const int Most = 120;

    /// <summary>Metres from a step within which somebody is on the way, and those up or down.</summary>
    const float Beside = 1.1f, Level = .9f;

    readonly List<(Vector3 Place, bool Jumped)> steps = [];
    bool inAir;

    public void Take(playerController who)
    {
        // nobody else swims after him
        if (who.Claims.Meanwhile.HasFlag(While.Swimming))
        {
            Forget();
            return;
        }
        inAir |= !who.playerOnGround;
        var place = who.Transform.Position;
        if (!who.playerOnGround || who.driving || steps.Count > 0 && Vector3.Distance(steps[^1].Place, place) < Apart) return;

        if (steps.Count == Most) steps.RemoveAt(0);
        steps.Add((place, inAir));
        inAir = false;
    }

    public void Forget()
    {
        steps.Clear();
        inAir = false;
    }

    /// <summary>The next step for somebody who is on the way; false for anybody else, and at its end.</summary>
    public bool Next(Vector3 from, out Vector3 step, out bool jumps)
    {
        (step, jumps) = (default, false);
        for (int i = steps.Count - 2; i >= 0; i--)
        {
            var away = steps[i].Place - from;
            if (MathF.Abs(away.Y) > Level || away.WithY(0).Length() > Beside) continue;

            (step, jumps) = steps[i + 1];
            return true;
        }
        return false;
    }

    /// <summary>The last ones first.</summary>
    public IEnumerable<Vector3> Back(int every)
    {
        for (int i = steps.Count - 1; i >= 0; i -= every) yield return steps[i].Place;
    }
}

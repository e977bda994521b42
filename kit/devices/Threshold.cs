namespace Qorvel;

/// <summary>Base of what has to know who is within its trigger.</summary>
/// <remarks>A trigger isn't told when somebody dies in it, gets into a vehicle or is put away. Here he leaves all the
/// same, and comes anew once he is back on his feet.</remarks>
public abstract class Threshold : Behaviour
{
    /// <summary>Physics steps after which somebody who is noticed no more has left: a body that changes its shape is gone for one.</summary>
    const int StepsToLeave = 2;

    readonly List<(Collider Part, SceneObject Whole, int Seen)> inside = [];
    int step;

    /// <summary>Null for what doesn't matter.</summary>
    protected abstract SceneObject WhoseIs(Collider part);
    protected abstract void OnCome(SceneObject who);
    /// <param name="who">May have been destroyed.</param>
    protected abstract void OnLeave(SceneObject who);

    protected bool IsAnybodyInside => inside.Count > 0;
    protected IEnumerable<SceneObject> Inside => inside.Select(static known => known.Whole).Distinct();

    protected bool IsInside(SceneObject who)
    {
        foreach (var known in inside)
            if (ReferenceEquals(known.Whole, who)) return true;
        return false;
    }

    protected override void OnPhysicsStep()
    {
        for (int i = inside.Count - 1; i >= 0; i--)
            if (i < inside.Count && (step - inside[i].Seen >= StepsToLeave || !Stands(inside[i].Whole))) Forget(i);
        step++;
    }

    protected override void OnTriggerEnter(Collider other) => Notice(other);
    protected override void OnTriggerStay(Collider other) => Notice(other);

    protected override void OnTriggerExit(Collider other)
    {
        int at = Find(other);
        if (at >= 0) Forget(at);
    }

    protected override void OnDisable()
    {
        while (inside.Count > 0) Forget(inside.Count - 1);
    }

    void Notice(Collider part)
    {
        int at = Find(part);
        if (at >= 0)
        {
            inside[at] = inside[at] with { Seen = step };
            return;
        }
        if (IsOnlyFelt(part) || WhoseIs(part) is not { } who || !Stands(who)) return;

        bool isNew = !IsInside(who);
        inside.Add((part, who, step));
        if (isNew) OnCome(who);
    }

    void Forget(int at)
    {
        var who = inside[at].Whole;
        inside.RemoveAt(at);
        if (!IsInside(who)) OnLeave(who);
    }

    int Find(Collider part)
    {
        for (int i = 0; i < inside.Count; i++)
            if (ReferenceEquals(inside[i].Part, part)) return i;
        return -1;
    }

    /// <summary>From where one gets into a vehicle, which itself may stand far outside; and what of a fist hurts others.</summary>
    static bool IsOnlyFelt(Collider part) => part.IsTrigger && (part.Get<vehicleHUDManager>() != null || part.Get<hitCombat>() != null);

    static bool Stands(SceneObject who) => who != null && who.Get<playerController>() is not { IsOnHisFeet: false };
}

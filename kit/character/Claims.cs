namespace Qorvel;

/// <summary>What can be taken from a character for a while.</summary>
[Flags]
public enum Claim
{
    /// <summary>He goes and does nothing by himself; whoever holds it may lead him.</summary>
    Movement = 1 << 0,
    /// <summary>Only the keys that lead him; whatever else he does, he can still do.</summary>
    Steering = 1 << 1,
    /// <summary>Jumping, crouching and the like.</summary>
    Actions = 1 << 2,
    /// <summary>His camera stands still, for another one or for a menu.</summary>
    View = 1 << 3,
    /// <summary>His hand doesn't turn the camera, which still follows him.</summary>
    Turning = 1 << 4,
    /// <summary>The keys for the camera, such as zooming and changing sides.</summary>
    ViewKeys = 1 << 5,
    /// <summary>The button that uses things.</summary>
    Button = 1 << 6,
    /// <summary>He is busy with a device or at the wheel: no weapons, no menus.</summary>
    Attention = 1 << 7,
    /// <summary>The mouse points at the screen instead of turning the view.</summary>
    Mouse = 1 << 8,
    /// <summary>None of his keys does anything but those of menus.</summary>
    Keys = 1 << 9,
    /// <summary>He doesn't fall.</summary>
    Falling = 1 << 10,
    /// <summary>Nobody looks whether there is ground below him.</summary>
    Footing = 1 << 11,
    /// <summary>He stays in the shape that he has: a seat fits nobody else.</summary>
    Shape = 1 << 12,
    /// <summary>No fall hurts him.</summary>
    HardLanding = 1 << 13,
}

/// <summary>Who has taken what of a character. A thing is free when nobody has it.</summary>
/// <remarks>
/// A mode that needs the character takes all of it in one line when it begins, and gives it back in one line, however it ends:
/// <code>
/// who.Take(this, Claim.Movement | Claim.Turning, While.Climbing);
/// who.GiveBack(this);
/// </code>
/// The last word says what he is at meanwhile, and so which keys mean something. Who takes nothing can say it, too.
/// It never asks who else has something, and gives nothing to anybody: what a menu or a car holds besides stays held. Taking twice
/// is as good as once. Whoever is destroyed, switched off or leaves the scene has nothing any more, and death ends all claims but those
/// of menus, so nobody has to remember the dead.
/// </remarks>
public sealed class Claims(Component owner)
{
    /// <summary>Whoever calls an operation such as changeScriptState without saying who he is; all of them are one.</summary>
    public const string Anybody = "anybody";

    readonly List<(object By, Claim What, While Meanwhile)> all = [];

    public Claim Held
    {
        get
        {
            Claim held = 0;
            foreach (var (by, what, _) in all)
                if (IsThere(by)) held |= what;
            return held;
        }
    }

    /// <summary>What he is at, as far as anybody says so; of each row one at most.</summary>
    public While Meanwhile
    {
        get
        {
            While said = 0;
            foreach (var (by, _, meanwhile) in all)
                if (IsThere(by)) said |= meanwhile;
            return said.Uppermost;
        }
    }

    public bool IsFree(Claim what) => all.Count == 0 || (Held & what) == 0;

    public bool Has(object by, Claim what) => IndexOf(by) is >= 0 and var at && (all[at].What & what) == what;

    /// <param name="by">Nobody takes nothing.</param>
    public void Take(object by, Claim what, While meanwhile = 0)
    {
        if (by is null) return;

        Tidy();
        int at = IndexOf(by);
        if (at < 0) all.Add((by, what, meanwhile));
        else all[at] = (by, all[at].What | what, all[at].Meanwhile | meanwhile);
    }

    public void GiveBack(object by)
    {
        if (IndexOf(by) is >= 0 and var at) all.RemoveAt(at);
    }

    /// <summary>A part of it; the rest stays taken.</summary>
    public void GiveBack(object by, Claim what, While meanwhile = 0)
    {
        if (IndexOf(by) is >= 0 and var at) Keep(at, all[at].What & ~what, all[at].Meanwhile & ~meanwhile);
    }

    public void Set(object by, Claim what, bool taken)
    {
        if (taken) Take(by, what);
        else GiveBack(by, what);
    }

    /// <summary>For who takes nothing, or did so before.</summary>
    public void Set(object by, While meanwhile, bool holds)
    {
        if (holds) Take(by, 0, meanwhile);
        else GiveBack(by, 0, meanwhile);
    }

    /// <summary>Takes something from everybody who has it.</summary>
    public void Free(Claim what)
    {
        for (int i = all.Count - 1; i >= 0; i--) GiveBack(all[i].By, what);
    }

    /// <summary>Whatever held the living has lost him; menus are still open, and his hands may hold what they held.</summary>
    public void EndWithLife()
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i] is { What: not 0, By: not (menuPause.Menu or menuPause.Pause or menuPause.DeathMenu) } claim)
                Keep(i, 0, claim.Meanwhile & While.AnyHands);
    }

    /// <summary>Forgets those who aren't there any more, so that they have nothing when they come back.</summary>
    public void Tidy()
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (!IsThere(all[i].By)) all.RemoveAt(i);
    }

    /// <summary>Who has taken something: "Estate: Movement, View while InVehicle; pause menu: View", or nothing.</summary>
    public override string ToString() => string.Join("; ", all.Where(claim => claim.What != 0 && IsThere(claim.By)).Select(static claim =>
        $"{NameOf(claim.By)}: {claim.What}{(claim.Meanwhile == 0 ? "" : $" while {claim.Meanwhile}")}"));

    static string NameOf(object by) => by is Component part ? $"{part.Name} ({part.GetType().Name})" : by.ToString();

    void Keep(int at, Claim what, While meanwhile)
    {
        if (what == 0 && meanwhile == 0) all.RemoveAt(at);
        else all[at] = (all[at].By, what, meanwhile);
    }

    int IndexOf(object by)
    {
        for (int i = 0; i < all.Count; i++)
            if (all[i].By.Equals(by)) return i;
        return -1;
    }

    // a character who is out of the scene for a while has his own parts with him
    bool IsThere(object by) => by is not Component part || !part.IsDestroyed && (owner.SceneObject is not { ActiveInScene: true }
        || part is Behaviour { ActiveAndEnabled: true } || part is not Behaviour && part.SceneObject.ActiveInScene);
}

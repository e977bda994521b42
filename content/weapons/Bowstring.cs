namespace HollowHunt;

/// <summary>Bends a bow: its string runs straight from limb to limb, or to the fingers that pull it.</summary>
public class Bowstring : Behaviour
{
    /// <summary>What an archer's right hand needs: the place between its fingers where string and arrow are.</summary>
    public const string Fingers = "Fingers on the string";

    /// <summary>Metres and seconds that the string swings on, and how often in a second; how far the bow leans aside, against its height.</summary>
    const float Swing = .022f, SwingsFor = .3f, PerSecond = 26, Slant = .42f;

    static readonly Vector3 slack = HuntingBow.Tip with { Y = 0 };

    public LineRenderer line;
    public SoundSource sound;

    Transform upper, lower, fingers;
    Quaternion inHand;
    float raised, loosedAt = float.NegativeInfinity;

    public bool IsPulled => fingers != null;
    /// <summary>Where the arrow lies on the bow.</summary>
    Vector3 Rest => Transform.ToWorldPoint(HuntingBow.Rest);

    protected override void OnStart() => (upper, lower) = (Transform.Piece("Upper limb"), Transform.Piece("Lower limb"));

    public void Nock() => fingers = SceneObject.GetAbove<Animator>()?.GetBone(Bone.RightHand).FindBelow(Fingers);
    public void LetDown() => fingers = null;

    public void Loose()
    {
        LetDown();
        loosedAt = Time.Now;
        sound.PlayOnce(HuntingBow.Thing.Sounds.Use);
    }

    /// <summary>Puts an arrow onto the string.</summary>
    public void Lay(Transform arrow)
    {
        var way = (Rest - fingers.Position).Normalized;
        arrow.SetPose(fingers.Position + way * Arrows.Notch, Quaternion.Look(way, Transform.Up));
    }

    protected override void OnAfterFrame()
    {
        TurnToTarget();
        float since = Time.Now - loosedAt;
        var middle = IsPulled ? Transform.ToLocalPoint(fingers.Position)
            : since < SwingsFor ? slack + new Vector3(0, 0, Swing * (1 - since / SwingsFor) * MathF.Cos(since * PerSecond * MathF.Tau)) : slack;
        line.Points = [Bend(upper, 1, middle), middle, Bend(lower, -1, middle)];
    }

    /// <summary>A hand holds it loosely: the string's pull turns it.</summary>
    void TurnToTarget()
    {
        const float seconds = .22f;
        if (raised == 0) inHand = Transform.LocalRotation;
        raised = Math.Clamp(raised + (IsPulled || Time.Now < loosedAt + SwingsFor ? 1 : -1) * Time.FrameTime / seconds, 0, 1);
        if (!IsPulled)
        {
            if (raised < 1) Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, inHand, 1 - raised);
            return;
        }
        var held = Transform.Parent.Rotation * inHand;
        var way = Transform.Position + held * HuntingBow.Rest - fingers.Position;
        // aslant, so that its archer sees what he aims at
        Transform.Rotation = Quaternion.Slerp(held, Quaternion.Look(way, Vector3.Up + Vector3.Cross(Vector3.Up, way.Normalized) * Slant),
            Maths.SmoothStep(raised));
    }

    /// <summary>The string is always as long: the nearer its middle comes, the farther the limb gives way.</summary>
    /// <returns>Where the string leaves it.</returns>
    static Vector3 Bend(Transform limb, int side, Vector3 middle)
    {
        Vector3 pivot = HuntingBow.Pivot with { Y = HuntingBow.Pivot.Y * side }, tip = HuntingBow.Tip with { Y = HuntingBow.Tip.Y * side };
        float reach = (tip - pivot).Length(), string_ = HuntingBow.Tip.Y;
        var pull = (middle - pivot) with { X = 0 };
        float far = pull.Length();
        // of the triangle between pivot, tip and fingers
        float between = MathF.Acos(Math.Clamp((reach * reach + far * far - string_ * string_) / (2 * reach * far), -1, 1));
        float toTip = MathF.Atan2(-pull.Z, pull.Y * side) - between, asMade = MathF.Atan2(pivot.Z - tip.Z, (tip.Y - pivot.Y) * side);
        limb.LocalRotation = Quaternion.Euler(-(toTip - asMade) * side * Maths.Degrees, 0, 0);
        return pivot + limb.LocalRotation * (tip - pivot);
    }
}

/// <summary>Shows the arrow that an archer is about to shoot: in his hand, and then on the string.</summary>
public class NockedArrow : Behaviour
{
    public bowSystem archer;

    Vector3 place;
    Quaternion turn;

    protected override void OnCreate() => (place, turn) = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnAfterFrame()
    {
        if (archer.currentBowHolderSystem?.SceneObject.Get<Bowstring>() is { IsPulled: true } bow) bow.Lay(Transform);
        else Transform.SetLocalPose(place, turn);
    }
}

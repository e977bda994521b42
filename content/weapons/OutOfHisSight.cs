namespace HollowHunt;

/// <summary>What hangs on somebody's back isn't before his own eyes when a blow bends him.</summary>
public class OutOfHisSight : Behaviour
{
    /// <param name="IsThere">Else he has it in his hands.</param>
    public sealed record Worn(SceneObject Thing, Func<bool> IsThere);

    public playerController who;
    public Camera eye;
    public Worn[] onBack;

    /// <summary>Metres from the head within which he looks through his own eyes, and not at himself from somewhere else.</summary>
    const float Near = .45f;

    readonly List<Renderer> parts = [];
    bool[] hidden;

    protected override void OnStart() => hidden = new bool[onBack.Length];

    protected override void OnFrame()
    {
        bool isWithin = who.fullBodyAwarenessActive && who.animator?.GetBone(Bone.Head) is { } head
            && Vector3.Distance(eye.Transform.Position, head.Position) < Near;
        for (int i = 0; i < onBack.Length; i++)
        {
            bool hides = isWithin && onBack[i].IsThere();
            if (hides == hidden[i]) continue;

            hidden[i] = hides;
            onBack[i].Thing.GetAllBelow(parts);
            foreach (var part in parts) part.HiddenFrom = hides ? eye : null;
            parts.Clear();
        }
    }
}

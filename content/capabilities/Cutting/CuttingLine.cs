namespace HollowHunt;

/// <summary>The line that a blade will follow, before the eyes of whoever holds it.</summary>
public class CuttingLine : Behaviour
{
    /// <summary>Metres.</summary>
    const float Ahead = 1.3f, Half = 1.3f;

    /// <summary>How fast he turns to it, in a time that goes slowly.</summary>
    const float Turns = 20;

    static readonly Color glow = new(1, .62f, .28f, .8f);
    static readonly Material spark = Stuffs.Glow(new(2.6f, 1.7f, .9f));

    public cuttingModeSystem mode;
    public playerCamera view;
    /// <summary>The blade is amid what it cuts.</summary>
    public EventList eventOnCut = new();

    public static SceneObject Make(cuttingModeSystem mode)
    {
        SceneObject edge = new("Edge")
        {
            new MeshRenderer { Mesh = new MeshBuilder().Ball(default, new(.035f), 12).Build("Edge"), Material = spark, CastsShadows = false },
            new TrailRenderer { Time = .07f, StartWidth = .05f, StartColor = new(1, .8f, .5f), EndColor = new(1, .4f, .1f, 0), LeastStep = .02f },
        };
        SceneObject way = new("Way"), follower = new("Hand");
        SceneObject line = new("Line")
        {
            new LineRenderer
            {
                InWorld = false, Points = [new(-Half, 0, 0), new(Half, 0, 0)], StartWidth = .022f, EndWidth = .022f, StartColor = glow, EndColor = glow
            },
            edge, way,
        };
        CuttingLine self = new() { mode = mode };
        SceneObject all = new("Cutting line") { self, line, follower };
        all.Active = false;
        mode.cuttingPanelGameObject = all;
        mode.cuttingPanelTransform = line.Transform;
        mode.cuttingDirectionTransform = way.Transform;
        (mode.cuttingPanelFirstReferenceTransform, mode.cuttingPanelSecondReferenceTransform) = (edge.Transform, follower.Transform);
        return all;
    }

    protected override void OnEnable() => Follow();
    protected override void OnAfterFrame() => Follow();

    /// <summary>Whoever aims turns to what he looks at, or he would cut behind his back.</summary>
    protected override void OnFrame()
    {
        var body = mode.mainPlayerController.Transform;
        if (view?.getMainCamera() is not { } eye || eye.Transform.Forward.OnPlane(body.Up) is var ahead && ahead.Length() < .1f) return;

        body.Rotation = Quaternion.Slerp(body.Rotation, Quaternion.Look(ahead, body.Up), MathF.Min(Time.FrameTime * Turns, 1));
    }

    public void Cut() => StartRoutine(Strike());

    IEnumerator<Wait> Strike()
    {
        yield return Wait.Seconds(Half / mode.cuttingSpeed);
        eventOnCut.Call();
    }

    void Follow()
    {
        if (view?.getMainCamera() is not { } eye) return;

        var turn = eye.Transform.Rotation;
        Transform.SetPose((mode.mainPlayerController.head ?? mode.Transform).Position + turn.Forward * Ahead, turn);
    }
}

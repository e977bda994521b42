namespace HollowHunt;

/// <summary>Shows somebody a place, or what he has brought about: his eye flies over it, and is his own again after a moment of darkness.</summary>
public class Vista : Spectacle
{
    const float Ahead = 12;

    public cameraWaypointSystem way;
    public BezierSpline curve, gaze;
    public SceneObject looked;
    /// <summary>Where it flies, and what it sees from there; in this object's own directions.</summary>
    public Vector3[] over, at;
    public float seconds;

    float began;
    Routine going;

    /// <param name="stops">Over which places it flies, and what it looks at from each.</param>
    public static SceneObject Make(string name, float seconds, params (Vector3 Over, Vector3 At)[] stops)
    {
        Vista vista = new() { seconds = seconds, over = [.. stops.Select(stop => stop.Over)], at = [.. stops.Select(stop => stop.At)], curve = new() };
        (vista.gaze, vista.looked) = (new(), new("Looked at"));
        vista.way = new()
        {
            useBezierCurve = true, spline = vista.curve, snapCameraToFirstSplinePoint = true, useExternalProgress = true,
            rotationSpeed = 3, movementSpeed = 1, pausePlayerCameraEnabled = true,
            setThisTransformAsCameraParent = true, resetCameraPositionSpeed = 0, useEventOnEnd = true,
            eventOnEnd = { vista.GoHome }, useEventToStopCutScene = true, eventToStopCutscene = { vista.GoHome },
            waypointList = [new() { waypointTransform = vista.looked.Transform, usePointToLook = true, pointToLook = vista.looked.Transform }],
        };
        return new(name)
        {
            vista, vista.curve, vista.rest, new SceneObject("Gaze") { vista.gaze }, new SceneObject("Eye") { vista.way }, vista.looked,
            vista.Window(isFlight: true)
        };
    }

    public override void Show(SceneObject player)
    {
        way.setCurrentPlayer(player);
        if (way.currentCameraTransform is not { } eye || !Begin(player)) return;

        // he looks on in the end where he looked before
        way.Transform.Rotation = way.currentPlayerCamera.playerCameraTransform.Rotation;
        Lay(curve, [Transform.ToLocalPoint(eye.Position), .. over]);
        Lay(gaze, [Transform.ToLocalPoint(eye.Position + eye.Forward * Ahead), .. at]);
        (began, looked.Transform.Position) = (Time.Now, gaze.GetPoint(0));
        way.externalProgress = () => Time.Now - began >= seconds ? 2 : Share;
        way.checkMovementCoroutine(true);
    }

    /// <summary>Also for whoever has seen enough.</summary>
    public override void GoHome()
    {
        if (isOn && going is not { IsRunning: true }) StartRoutine(ref going, InTheDark());
    }

    float Share => Maths.SmoothStep((Time.Now - began) / seconds);

    protected override void OnFrame()
    {
        if (isOn) looked.Transform.Position = gaze.GetPoint(Share);
        base.OnFrame();
    }

    protected override void End()
    {
        StopRoutine(ref going);
        base.End();
    }

    IEnumerator<Wait> InTheDark()
    {
        for (var dark = Darken(); dark.MoveNext();) yield return dark.Current;
        way.stopMoveThroughWayPointsCoroutine();
        way.resetCameraPosition();
        GiveBack();
        for (var light = Clear(); light.MoveNext();) yield return light.Current;
        End();
    }

    /// <summary>A curve through all of them, without corners.</summary>
    static void Lay(BezierSpline curve, Vector3[] through)
    {
        curve.points.Clear();
        for (int i = 0; i < through.Length - 1; i++)
        {
            Vector3 Along(int place) => (through[Math.Min(place + 1, through.Length - 1)] - through[Math.Max(place - 1, 0)]) / 6;
            if (i == 0) curve.points.Add(through[0]);
            curve.points.AddRange([through[i] + Along(i), through[i + 1] - Along(i + 1), through[i + 1]]);
        }
    }
}

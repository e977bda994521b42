namespace HollowHunt;

/// <summary>Somebody puts his eye to a hole, until he has seen enough.</summary>
public class PeepHole : Spectacle
{
    /// <summary>On the way there the eye would go through whatever the hole is in.</summary>
    public simpleMoveCameraToPosition move = new() { smoothCameraMovement = false };

    Routine going;

    /// <param name="eye">Where one sees from, and which way.</param>
    public static SceneObject Make(string name, SceneObject eye)
    {
        PeepHole hole = new();
        hole.move.cameraPosition = eye;
        return new(name) { hole, hole.move, hole.rest, eye, hole.Window(isFlight: false) };
    }

    public override void Show(SceneObject player)
    {
        if (!Begin(player)) return;

        move.setCurrentPlayer(player);
        StartRoutine(ref going, Blink(true));
    }

    public override void GoHome()
    {
        if (isOn && !Goes && going is not { IsRunning: true }) StartRoutine(ref going, Blink(false));
    }

    protected override void End()
    {
        StopRoutine(ref going);
        move.moveCamera(false);
        base.End();
    }

    IEnumerator<Wait> Blink(bool there)
    {
        for (var dark = Darken(); dark.MoveNext();) yield return dark.Current;
        move.moveCamera(there);
        if (!there) GiveBack();
        for (var light = Clear(); light.MoveNext();) yield return light.Current;
        if (!there) End();
    }
}

/*
 * Puts the visitor's condition into lines of text and tries out what he can still do, so that two
 * moments can be compared. Looks describes keys, body, view, hands and world without playing
 * anything; Tries plays input and names what worked. Difference takes the results of both from two
 * moments and tells what has changed. The first Looks also fixes the usual view and number of
 * cameras by which SeesOtherwise judges, so it has to come while the view is still the usual one.
 */
namespace HollowHunt.Tests;

/// <summary>What there is about him that others change, and what he can do.</summary>
partial class Visitor
{
    /// <summary>
    /// Null until the first Looks, and until then SeesOtherwise is false. Calm, in contrast, is
    /// taken anew by each Looks.
    /// </summary>
    string usualView, calm;
    int usualCameras;

    /// <summary>
    /// Doing leaves these flags out, so a change in them alone doesn't make its text another one.
    /// </summary>
    const While before = While.World | While.InReach | While.SeveralWays | While.SeatsOfVehicle;

    /// <summary>
    /// Meant to be compared as a whole: the current state of each animator layer is in it, so a
    /// gesture of one layer is enough to change it.
    /// </summary>
    string Doing => $"{hub.Now & ~before} {Body.Claims} {Body.crouching} {IsFlat} {Time.Scale} {Screen.Cursor} {Cameras} "
        + string.Join(' ', Enumerable.Range(0, Body.animator.LayerCount).Select(layer => Body.animator.CurrentState(layer).Name));

    bool IsFlat => hub.SceneObject.Get<spriteAnimatorSystem>() is { spriteAnimatorActive: true };
    bool SeesOtherwise => usualView != null && (hub.mainPlayerCamera.currentStateName != usualView || Cameras > usualCameras);
    static int Cameras => Scenes.FindAll<Camera>().Count(static camera => camera.Enabled);

    string[] Looks()
    {
        var (view, animator) = (hub.mainPlayerCamera, Body.animator);
        var (body, capsule) = (Body.mainRigidbody, Body.capsule);
        // Set only once, so a later Looks in a strange view doesn't make that the usual one.
        if (usualView == null) (usualView, usualCameras) = (view.currentStateName, Cameras);
        calm = Doing;
        // Difference pairs lines by their place, so their number and order must be the same in
        // each call. Rounded numbers keep a slight drift from counting as a change.
        return
        [
            $"keys: {hub.Now}, without {string.Join(", ", Closed())}",
            $"held by: {Body.Claims}{Body.currentExternalControllerBehaviorName}, moves {Body.canMove}, on the ground {Body.playerOnGround}",
            $"capsule: {capsule.Height:0.00} {capsule.Radius:0.00} {capsule.Center}, can be touched {capsule.Enabled && !capsule.IsTrigger}",
            $"weight: {Body.gravityForce} x {Body.gravityMultiplier}, {body.Mass} kg, drag {body.Drag}, led {body.IsKinematic}, "
                + $"falls without harm {Body.checkFallStatePaused || Body.fallDamageCheckPaused}, can't be hurt {hub.mainHealth.invincible}",
            $"feet: friction {capsule.Material?.Friction}, upright {Body.Transform.Up.Same(Vector3.UnitY)}, on {Body.Transform.Parent?.Name}, "
                + $"heard {hub.mainFootStepManager?.leftFootStep.ActiveAndEnabled}, {Body.walkSpeed:0.00} {Body.noAnimatorSpeed:0.00} fast",
            $"view: {view.currentStateName}, changes {view.isChangeCameraViewEnabled()}, {view.getMainCamera().FieldOfView:0} degrees, of {Cameras} cameras",
            $"body: {animator.CurrentState().Name}, "
                + string.Join(", ", new[] { "External Behavior Active", "Air ID", "Idle ID" }.Select(name => $"{name} {animator.GetFloat(name):0.0}")),
            $"hands: {hub.mainPlayerWeaponsManager?.isUsingWeapons()}, {hub.mainPlayerStatesManager?.currentPlayersModeName}",
            $"looks: {string.Join(' ', Shown())}, tag {Body.SceneObject.Tag}, layer {Body.SceneObject.Layer}",
            $"world: pace {Time.Scale}, a step {Time.PhysicsStep}, gravity {Physics.Gravity.Y:0.0}, mouse {Screen.Cursor}",
            $"devices: {string.Join(", ", new[] { 0, 1 }.Select(Seat.Of).Select(static seat => $"keyboard {seat.HasKeyboard}, gamepad {seat.HasGamepad}"))}",
        ];

        IEnumerable<string> Closed() => from page in hub.mainPlayerInputManager.multiAxesList where !page.currentlyActive select page.axesName;

        // Equal names with equal opacity become one entry and the entries are sorted, so the order
        // in which renderers are found makes no difference.
        IEnumerable<string> Shown() =>
            from part in Body.SceneObject.GetAllBelow<SkinnedMeshRenderer>()
            where part.Enabled && part.SceneObject.ActiveInScene
            select $"{part.SceneObject.Name}:{part.Material?.Color.A:0.0}" into part
            group part by part into same
            orderby same.Key
            select same.Key;
    }

    /// <summary>Walks, looks about, jumps and draws his gun.</summary>
    /// <returns>What comes of it.</returns>
    string Tries()
    {
        List<string> can = [];
        // Count presses S even when W has worked, and one of the two is enough. Less than .6 m is
        // no walk, and 8 m or more is not his own doing.
        if (new[] { "W", "S" }.Count(key => Moves(key) is > .6f and < 8) > 0) can.Add("walks");
        if (!IsThere) return "is gone";

        if (LooksAbout()) can.Add("looks about");

        // The height is compared soon after the key, while a jump still has him in the air; the
        // longer wait that follows lets him land before the next try.
        float low = Body.Transform.Position.Y;
        Play("key Space .15; wait .2");
        if (Body.Transform.Position.Y - low is > .25f and < 2.5f) can.Add("jumps");
        Play("wait 1");
        if (hub.mainPlayerWeaponsManager is { } guns)
        {
            Play("key Tab; wait 1.4");
            if (guns.isUsingWeapons()) can.Add("draws his gun");
            Play("key Tab; wait 1.6");
            if (!guns.isUsingWeapons()) can.Add("puts it away");
        }
        // Returns him to home, so that what comes next doesn't start from where the tries have led
        // him.
        Play($"at {home}; wait 1");
        return string.Join(", ", can);

        float Moves(string key)
        {
            var from = Body.Transform.Position;
            Play($"key {key} .7; wait .3");
            return IsThere ? Vector3.Distance(from, Body.Transform.Position) : 0;
        }
    }

    bool LooksAbout()
    {
        var eye = hub.mainPlayerCamera.Transform.Forward;
        Play("mouse 300 0 .3; wait .4");
        // If he is gone the camera isn't asked any more, and the answer is true.
        return !IsThere || Vector3.Angle(eye, hub.mainPlayerCamera.Transform.Forward) > 8;
    }

    /// <summary>
    /// Whatever he can do is added as a last line and compared like the others. An empty result
    /// means that nothing has changed; otherwise each changed line is followed by what it was
    /// before.
    /// </summary>
    static string Difference(string[] looks, string can, string[] before, string could) => string.Concat(
        from pair in looks.Append($"can: {can}").Zip(before.Append($"can: {could}"))
        where pair.First != pair.Second
        select $"\n  {pair.First}\n    before: {pair.Second}");
}

/*
 * Passes the rider's keys and view on to a spider, which does the walking itself. Each frame tells
 * it through setGroundcheck whether to hold on; each physics step works out a goal along the
 * ground and has it walk or run, then turn, that way. Setting pauseSpiderInput stops both, while
 * the speed and vehicleUpdate go on.
 */
namespace Qorvel;

/// <summary>Lets a rider steer a creature that walks up walls.</summary>
public class spiderCharacterController : vehicleController
{
    public spiderControllerInterface spider;

    /// <summary>The rider holds the jump key.</summary>
    [RunTime] public bool jumpInputActive;
    [RunTime] public bool pauseSpiderInput;

    protected override void OnStart()
    {
        if (spider == null) Enabled = false;
    }

    protected override void OnFrame()
    {
        currentSpeed = getCurrentSpeed();
        vehicleUpdate();
        if (!pauseSpiderInput) spider?.setGroundcheck(!jumpInputActive);
    }

    protected override void OnPhysicsStep()
    {
        if (pauseSpiderInput || spider is null) return;

        var goal = Goal();
        if (usingBoost) spider.run(goal);
        else spider.walk(goal);

        // it turns below the view, not with it
        var (turn, place) = (spider.getCamTargetRotation(), spider.getCamTargetPosition());
        spider.turn(goal);
        spider.setTargetRotation(turn);
        spider.setTargetPosition(place);
    }

    public override void inputHoldOrReleaseJump(bool holdingButton)
    {
        if (CanDrive && isTurnedOn) jumpInputActive = holdingButton;
    }

    public override void inputHoldOrReleaseTurbo(bool holdingButton)
    {
        if (!CanDrive || !isTurnedOn) return;

        if (!holdingButton) StopBoost(true);
        else if (vehicleControllerSettings.canUseBoost)
        {
            usingBoost = true;
            ShowBoost(true);
        }
    }

    /// <summary>Whoever is thrown off lets go of all keys.</summary>
    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        // inputHoldOrReleaseJump ignores a release once the vehicle is off, so the key has to be
        // cleared here.
        jumpInputActive = false;
    }

    public override While DrivenWhile => While.OnBack;
    public override float getCurrentSpeed() => mainRigidbody == null ? 0 : mainRigidbody.Velocity.Length();
    public void setPauseSpiderInputState(bool state) => pauseSpiderInput = state;

    /// <summary>Where the rider wants to go, along the ground under it; 1 long at most.</summary>
    Vector3 Goal()
    {
        if (!CanDrive || !isTurnedOn || spider.getCameraTarget() is not { } view) return default;

        var body = spider.Transform;
        var wish = Level(view.Forward) * verticalAxis + Level(view.Right) * horizontalAxis;
        // The wish lies flat to the body, so it is tipped about the right axis by the angle
        // between body and ground. Two full axes make it 1.41 long, which is cut to 1.
        float slope = Vector3.SignedAngle(body.Up, spider.getGroundNormal(), body.Right);
        return Vector3.Transform(wish, Quaternion.About(body.Right, slope)).ClampLength(1);

        // A view straight along the body's up axis leaves almost nothing on the plane, and a zero
        // vector is returned instead of stretching that to full length.
        Vector3 Level(Vector3 way) => way.OnPlane(body.Up) is var level && level.Length() > 1e-5f ? level.Normalized : default;
    }
}

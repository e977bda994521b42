namespace Qorvel;

/// <summary>From the ground into the air, and back.</summary>
public partial class airCraftController
{
    /// <summary>It flies; otherwise it stands, glides or falls.</summary>
    [RunTime] public bool enginesOn;
    [RunTime] public bool landing, takeOff;
    /// <summary>There is ground near enough below.</summary>
    [RunTime] public bool canLand;
    [RunTime] public Hit hit;

    /// <summary>Its engines run, or are being started.</summary>
    public bool Works => enginesOn || placing is { IsRunning: true };

    Routine placing, stopping;

    public void inputLandOrTakeOff()
    {
        if (driving && isTurnedOn && !usingGravityControl) landingOrTakeOffAirCraft();
    }

    void landingOrTakeOffAirCraft()
    {
        if (enginesOn)
        {
            resetInputValues();
            if (canLand) Land();
            else
            {
                // it glides, or falls
                SoundStop();
                StopEngines();
                mainVehicleGravityControl?.pauseDownForce(false);
                enableOrDisableTrailsState(false);
            }
            return;
        }
        // on its way already
        if (placing is { IsRunning: true }) return;

        StopRoutine(ref stopping);
        if (mainVehicleGravityControl is { OnGround: false })
        {
            mainVehicleGravityControl.pauseDownForce(!realisticMovements);
            SoundStart();
            StartEngines(!takeOff);
            return;
        }
        (landing, takeOff) = (false, true);
        SoundStart();
        StartRoutine(ref placing, TakeOff());
    }

    IEnumerator<Wait> TakeOff()
    {
        // who rolls needs his weight on the wheels
        bool jumps = settings.extraTakeOffForce > 0;
        if (jumps)
        {
            mainVehicleGravityControl?.pauseDownForce(true);
            mainRigidbody.AddForce(Transform.Up * (settings.extraTakeOffForce * mainRigidbody.Mass), ForceMode.Impulse);
            Fold(true);
        }
        yield return Wait.Seconds(settings.waitTimeToTakeOff);

        if (realisticMovements) mainVehicleGravityControl?.pauseDownForce(false);
        StartEngines(false);
    }

    void StartEngines(bool folds)
    {
        if (folds) Fold(true);
        // goes on as fast as it is
        airCraftVelocity = mainRigidbody.Velocity;
        enginesOn = true;
        ShowExhausts(true);
        enableOrDisableTrailsState(true);
    }

    void StopEngines()
    {
        enginesOn = false;
        (Throttle, EnginePower) = (0, 0);
        ShowExhausts(false);
        (mainRigidbody.Drag, mainRigidbody.AngularDrag) = (originalDrag, originalAngularDrag);
    }

    void Land()
    {
        (landing, takeOff) = (true, false);
        SoundStop();
        StopEngines();
        Fold(false);
        if (settings.rotateToSurfaceInLand) mainVehicleGravityControl?.rotateVehicleToLandSurface(hit.Normal);
        mainVehicleGravityControl?.pauseDownForce(false);
        enableOrDisableTrailsState(false);
        StartRoutine(ref stopping, stopShip());
    }

    IEnumerator<Wait> stopShip()
    {
        const float slow = .1f, slows = 2;
        while (mainRigidbody.Velocity.Length() > slow)
        {
            mainRigidbody.Velocity *= 1 - Share(slows);
            yield return Wait.Frame;
        }
    }

    void LookForGround()
    {
        var from = vehicleParts.landMarkRaycasPosition ?? Transform;
        canLand = settings.distanceToLand > 0
            && Physics.Ray(from.Position, -Transform.Up, out hit, settings.distanceToLand, settings.layer, triggers: false);
        landMark(canLand && enginesOn);
    }

    /// <summary>Near the ground its nose doesn't go below the horizon; to come down there it lands.</summary>
    float OffGround(float push)
    {
        // of the height from which it can land, seconds in which it gets there, and radians by which it climbs at the ground
        const float low = .8f, soon = 1.2f, climbs = .15f, levels = 3;
        if (push <= 0 || !playerMovingOn3dWorld || settings.distanceToLand <= 0) return push;

        float near = settings.distanceToLand * low;
        if (!Physics.Ray(Transform.Position, -Vector3.UnitY, out var ground, near + MathF.Max(0, -mainRigidbody.Velocity.Y) * soon, settings.layer,
            triggers: false)) return push;

        return MathF.Min(push, -(PitchAngle + Math.Clamp(1 - ground.Distance / near, 0, 1) * climbs) * levels);
    }

    /// <summary>What has come down on its nose or its tail doesn't balance there: it falls on its belly.</summary>
    void TopplesOver()
    {
        const float steep = .75f, still = 2, tips = 1.2f;
        float upwards = Vector3.Dot(Transform.Forward, Vector3.UnitY);
        if (MathF.Abs(upwards) > steep && currentSpeed < still)
            mainRigidbody.AddTorque(Transform.Right * (MathF.Sign(upwards) * tips * Time.PhysicsStep), ForceMode.VelocityChange);
    }

    void landMark(bool state)
    {
        const float above = .2f, turns = 100;
        if (!settings.useLandMark || vehicleParts.landMark is not { } shown) return;

        shown.Active = state;
        if (!state) return;

        var mark = shown.Transform;
        mark.Position = hit.Point + hit.Normal * above;
        mark.LookAt(mark.Position + Vector3.Cross(mark.Right, hit.Normal), hit.Normal);
        if (mark.ChildCount > 0) mark.Children[0].LocalRotation = Quaternion.Normalize(mark.Children[0].LocalRotation
            * Quaternion.Euler(0, turns * Time.PhysicsStep, 0));
    }
}

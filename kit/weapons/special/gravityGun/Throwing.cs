namespace Qorvel;

/// <remarks>The longer the button is held, the harder it throws.</remarks>
public partial class gravityGun
{
    // the charge, as a force: where a throw begins, what it grows by in a second, and the most
    public float minTimeToIncreaseThrowForce = 300, increaseThrowForceSpeed = 1500, maxThrowForce = 3500;
    public float extraThorwForce = 10;
    public Slider powerSlider;
    public ForceMode powerForceMode;
    /// <summary>Without powers.</summary>
    public float throwPower;
    public ForceMode realisticForceMode;

    /// <summary>It flies to whatever the camera looks at.</summary>
    public bool useThrowObjectsLayer = true;
    public int throwObjectsLayerToCheck;
    /// <summary>A push for what is only dropped.</summary>
    public bool useForceWhenObjectDropped, useForceWhenObjectDroppedOnFirstPerson, useForceWhenObjectDroppedOnThirdPerson;
    public float forceWhenObjectDroppedOnFirstPerson, forceWhenObjectDroppedOnThirdPerson;
    public bool launchedObjectsCanMakeNoise;
    public float minObjectSpeedToActivateNoise;
    public bool useEventOnLaunchObjects;
    public EventList eventOnLaunchObjects = new();

    public bool changeGravityObjectsEnabled = true;
    public int gravityObjectsLayer;
    public string layerForCustomGravityObject = "";
    public PhysicsMaterial highFrictionMaterial;

    [RunTime] public float holdTimer;
    [RunTime] public bool chargingThrowObject;
    [RunTime] public Vector3 throwObjectDirection;

    public void inputHoldToLaunchObject()
    {
        if (!weaponActive || !grabbed || currentGrabMode != grabMode.powers || holdTimer >= maxThrowForce) return;

        chargingThrowObject = true;
        holdTimer += Time.FrameTime * increaseThrowForceSpeed;
        if (powerSlider != null) powerSlider.Value = holdTimer;
    }

    public void inputReleaseToLaunchObject()
    {
        if (!weaponActive || objectHeld == null) return;

        bool wasThere = grabbed;
        if (wasThere) launchObject();
        if (useEventOnObjectGrabbedDropped) (wasThere ? eventOnObjectDropped : eventOnObjectGrabbed).Call();
    }

    void launchObject()
    {
        var (thing, body) = (objectHeld, objectHeldRigidbody);
        dropObject();
        if (currentGrabMode == grabMode.powers && holdTimer > minTimeToIncreaseThrowForce)
        {
            (thing.Get<launchedObjects>() ?? thing.Add<launchedObjects>()).setCurrentPlayer(bearer);
            if (thing.Get<CharacterJoint>() != null) Push(Throws.RootOf(thing), holdTimer);
            else Push(thing, holdTimer += extraThorwForce);
            if (useEventOnLaunchObjects) eventOnLaunchObjects.Call();
        }
        else if (useForceWhenObjectDropped && body != null)
        {
            if (playerCameraManager?.isFirstPersonActive() == true)
            {
                if (useForceWhenObjectDroppedOnFirstPerson) Push(thing, forceWhenObjectDroppedOnFirstPerson);
            }
            else if (useForceWhenObjectDroppedOnThirdPerson) Push(thing, forceWhenObjectDroppedOnThirdPerson);
        }
    }

    /// <summary>One speed for whatever is loose in it.</summary>
    void Push(SceneObject thing, float force)
    {
        var direction = throwObjectDirection.Same(Vector3.Zero) ? eyes.Forward : throwObjectDirection;
        foreach (var body in thing.GetAllBelow<Body>())
        {
            if (body.IsKinematic || body.GetBelow<Collider>() == null) continue;

            var push = direction * (body.Mass * force);
            body.AddForce(push, powerForceMode);
            MakeNoise(thing, push.Length());
        }
    }

    public void throwRealisticGrabbedObject()
    {
        var (thing, body) = (objectHeld, objectHeldRigidbody);
        dropObject();
        if (body == null) return;

        var push = eyes.Forward * (throwPower * body.Mass);
        body.AddForce(push, realisticForceMode);
        MakeNoise(thing, push.Length());
    }

    /// <summary>Has it fall to where the camera looks, from now on.</summary>
    public void setNewGravityToGrabbedObject()
    {
        if (!changeGravityObjectsEnabled || objectHeldRigidbody == null) return;

        var (thing, isVehicle) = (objectHeld, objectIsVehicle);
        dropObject();
        if (isVehicle) thing.Get<vehicleGravityControl>()?.activateGravityPower(eyes.Forward, eyes.Right);
        else Throws.LetFall(thing, eyes.Forward, layerForCustomGravityObject, gravityObjectsLayer, highFrictionMaterial);
    }

    bool IsOwnOrHeld(SceneObject found) => IsOwn(found) || found == objectHeld || found.Transform.IsBelow(objectHeld.Transform);

    void MakeNoise(SceneObject thing, float speed)
    {
        if (launchedObjectsCanMakeNoise && speed >= minObjectSpeedToActivateNoise) thing.Get<noiseSystem>()?.setUseNoiseState(true);
    }
}

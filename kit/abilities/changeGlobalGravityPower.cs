namespace Qorvel;

/// <summary>The power to have everything fall to the surface that one looks at, until the scene ends or it is turned again.</summary>
public class changeGlobalGravityPower : Behaviour
{
    public bool powerEnabled = true;
    public int layer;
    /// <summary>What its second form does.</summary>
    public bool changeGlobalGravityOnSecondaryPowerActive, changeGravityOnVehicles, changeGravityOnCharacter, pushNPCS;
    /// <summary>Sent to each character with the way up from that surface.</summary>
    public string messageNameToSend = "pushCharacter";
    public List<string> ignoreTagList = [];

    public otherPowers powersManager;
    public Transform mainCameraTransform;
    public gravitySystem gravityManager;

    const float Strength = 9.8f;

    public void activatePower()
    {
        if (!FindGround(out var ground)) return;

        powersManager?.createShootParticles();
        Turn(ground);
    }

    public void activateSecondaryPower()
    {
        if (!FindGround(out var ground)) return;

        powersManager?.createShootParticles();
        if (changeGlobalGravityOnSecondaryPowerActive) Turn(ground);
        if (changeGravityOnCharacter) gravityManager?.changeGravityDirectionDirectly(ground, true);
        if (changeGravityOnVehicles)
            foreach (var vehicle in Scenes.FindAll<vehicleGravityControl>()) vehicle.rotateVehicleToLandSurface(ground);
        if (!pushNPCS) return;

        foreach (var character in playerController.All.ToArray())
            if (character.ActiveAndEnabled && !ignoreTagList.Contains(character.Tag)) character.SceneObject.Send(messageNameToSend, ground);
    }

    /// <summary>What he looks at, unless that would fall itself, and which way is up from there.</summary>
    public bool FindGround(out Vector3 up)
    {
        up = default;
        if (!powerEnabled || mainCameraTransform is not { } eyes) return false;
        if (!Physics.Ray(eyes.Position, eyes.Forward, out var hit, layers: layer, triggers: false) || hit.Body != null) return false;

        up = hit.Normal;
        return true;
    }

    static void Turn(Vector3 up)
    {
        Physics.Gravity = -up * Strength;
        // what lies still would go on lying there
        foreach (var body in Scenes.FindAll<Body>()) body.WakeUp();
    }
}

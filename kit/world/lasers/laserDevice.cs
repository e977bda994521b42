namespace Qorvel;

/// <summary>Sends out a beam that hurts or reports what it touches. Whoever has a shield for it can catch the beam and send it on.</summary>
public class laserDevice : laser
{
    public enum laserType { simple, refraction }

    /// <summary>Metres by which it ends before whoever sent it on.</summary>
    const float Short = .05f;

    /// <summary>Metres that a beam is drawn which meets nothing.</summary>
    public const float Farthest = 1000;

    public int layer;
    public bool enablePlayerShield = true;
    public string shieldAbilityName = "Shield";
    /// <summary>Carries the beam on from where it was caught.</summary>
    public SceneObject laserConnector;
    public laserType lasertype;

    /// <summary>For each sixtieth of a second.</summary>
    public float damageAmount;
    public bool ignoreShield, damageCanBeBlocked = true, canKillWithOneHit;
    public int damageTypeID = -1;
    public bool canDamagePlayer, canDamageCharacters, canDamageVehicles, canDamageEverything;
    public bool sendMessageOnContact;
    public EventList contantFunctions = new();

    /// <summary>The beam ends at the shield, and its connector goes on from there.</summary>
    [RunTime] public bool assigned;
    /// <summary>It feeds a shield.</summary>
    [RunTime] public bool forceFieldEnabled;
    [RunTime, Kept] public bool laserEnabled = true;
    [RunTime] public bool playerDetected;
    [RunTime] public SceneObject currentPlayer, lastObjectDetected;
    [RunTime] public Vector3 hitPointPosition;
    [RunTime] public float rayDistance = float.PositiveInfinity, hitDistance;

    playerShieldSystem currentPlayerShieldSystem;

    protected override void OnStart()
    {
        if (!laserEnabled && lRenderer != null) lRenderer.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (!laserEnabled) return;

        var (from, way) = (Transform.Position, Transform.Forward);
        if (Physics.Ray(from, way, out var hit, MathF.Min(rayDistance, Farthest), layer)) Meet(hit);
        else
        {
            playerDetected = false;
            lastObjectDetected = null;
            if (!assigned)
            {
                if (forceFieldEnabled) SwitchForceFieldOff();
                (rayDistance, laserDistance) = (float.PositiveInfinity, Farthest);
                Draw(from + way * Farthest);
            }
        }
        animateLaser();
    }

    protected override void OnDisable()
    {
        if (forceFieldEnabled) SwitchForceFieldOff();
        if (assigned) Free();
    }

    public override void disableLaser()
    {
        if (forceFieldEnabled) SwitchForceFieldOff();
        if (assigned) Free();
        laserEnabled = playerDetected = false;
        if (lRenderer != null) lRenderer.Enabled = false;
    }

    public void setAssignLaserState(bool state) => assigned = state;

    public void assignLaser()
    {
        (assigned, rayDistance) = (true, hitDistance - Short);
        SwitchForceFieldOff();
    }

    /// <summary>
    /// For whoever has caught the beam and sends it on, in a colour of his own: closes the circuit if that reaches a
    /// receiver of the colour or a free cube.
    /// </summary>
    public bool connectTo(SceneObject target, Color color)
    {
        if (assigned || laserConnector?.Get<laserConnector>() is not { } next) return false;

        var cube = target.Get<refractionCube>();
        if (cube is { refractingLaser: true } || cube is null && target.Get<laserReceiver>()?.laserConnected(color) != true) return false;

        laserConnector.Active = true;
        laserConnector.Transform.SetPose(hitPointPosition, Quaternion.Look(target.Transform.Position - hitPointPosition));
        if (cube is not null)
        {
            next.cubeRefractionLaser = target;
            cube.cubeLaserDeviceGameObject.Transform.Rotation = laserConnector.Transform.Rotation;
            cube.refractingLaser = true;
        }
        hitDistance = Vector3.Distance(Transform.Position, hitPointPosition);
        assignLaser();
        (next.currentLaser, next.receiver) = (SceneObject, target);
        next.setColor();
        return true;
    }

    void Meet(Hit hit)
    {
        (laserDistance, hitPointPosition) = (hit.Distance, hit.Point);
        var found = hit.SceneObject;
        if (found != lastObjectDetected)
        {
            (lastObjectDetected, playerDetected) = (found, found.Tag == "Player");
            if (sendMessageOnContact) contantFunctions.Call();
        }

        if (playerDetected && currentPlayer != found) Know(found);
        // somebody stepped between the beam and where it was caught
        if (assigned) Free();
        else if (playerDetected && !hit.Collider.IsTrigger && !forceFieldEnabled)
        {
            currentPlayerShieldSystem?.setLaser(SceneObject, lasertype);
            forceFieldEnabled = true;
        }
        if (forceFieldEnabled)
        {
            hitDistance = hit.Distance;
            if (!playerDetected) SwitchForceFieldOff();
            else if (enablePlayerShield) currentPlayerShieldSystem?.activateLaserForceField(hit.Point);
        }

        // nobody is hurt while the game stands still
        if (Time.FrameTime > 0 && (canDamagePlayer && playerDetected || canDamageCharacters && applyDamage.isCharacter(found)
            || canDamageVehicles && applyDamage.isVehicle(found) || canDamageEverything)) Hurt(found, hit.Point);
        Draw(hit.Point);
    }

    void Know(SceneObject player)
    {
        if (forceFieldEnabled) SwitchForceFieldOff();
        currentPlayer = player;
        currentPlayerShieldSystem =
            player.Get<playerComponentsManager>()?.getPlayerAbilitiesSystem()?.getAbilityByName(shieldAbilityName) as playerShieldSystem;
    }

    void Hurt(SceneObject target, Vector3 place)
    {
        var back = -Transform.Forward;
        if (canKillWithOneHit) applyDamage.Hurt(target, Damage.Deadly(back, place, SceneObject, SceneObject));
        else
            applyDamage.Hurt(target, new(damageAmount * Time.FrameTime * 60, back, place, SceneObject, SceneObject)
            {
                IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
            });
    }

    void SwitchForceFieldOff()
    {
        forceFieldEnabled = false;
        if (enablePlayerShield) currentPlayerShieldSystem?.deactivateLaserForceField();
    }

    /// <summary>The beam goes its own way again.</summary>
    void Free()
    {
        SwitchForceFieldOff();
        rayDistance = float.PositiveInfinity;
        assigned = false;
        laserConnector?.Get<laserConnector>()?.disableRefractionState();
    }

    void Draw(Vector3 end)
    {
        if (lRenderer != null) lRenderer.Points = [Transform.Position, end];
    }
}

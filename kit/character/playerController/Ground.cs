namespace Qorvel;

/// <summary>The ground: whether the character stands on it, its slopes and stairs, and holding on to it.</summary>
public partial class playerController
{
    /// <summary>What counts as ground.</summary>
    public int layer;
    /// <summary>Measured from one metre above the feet.</summary>
    public float rayDistance;
    public bool useSphereRaycastForGroundDetection;
    public float sphereCastRadius = .4f;
    public float maxDistanceSphereCast = .5f;
    public float sphereCastOffset;
    public float maxExtraRaycastDistanceToGroundDetection = .4f;

    // metres a second by which the body is drawn to the ground
    public float regularGroundAdherence = 5;
    public float slopesGroundAdherenceUp = 2;
    public float slopesGroundAdherenceDown = 4;
    public float noAnimatorSlopesGroundAdherenceUp = 1;
    public float noAnimatorSlopesGroundAdherenceDown = 8;
    public float noAnimatorStairsGroundAdherence = 2;
    public float stairsGroundAdherence = 8;

    /// <summary>How far ahead slopes and stairs are looked for.</summary>
    public float maxStairsRayDistance = .5f;

    public bool useMaxWalkSurfaceAngle;
    public float maxWalkSurfaceAngle;
    public bool useMaxDistanceToCheckSurfaceAngle;
    public float maxDistanceToCheckSurfaceAngle;
    public bool useMaxSlopeInclination = true;
    public float maxSlopeInclination = 80;
    public float minSlopeInclination = -80;
    /// <summary>Edges from this height on are stairs; what is higher than the other is a wall.</summary>
    public float stairsMinValue = .2f;
    public float stairsMaxValue = .25f;
    /// <summary>Only level steps are climbed.</summary>
    public bool checkStairsWithInclination;
    public float minStairInclination = -10;
    public float maxStairInclination = 10;
    public bool checkForStairAdherenceSystem;
    public bool useMaxAngleToCheckOnGroundStateZGFF;
    public float maxAngleToChekOnGroundStateZGFF;

    [RunTime] public bool playerOnGround;
    [RunTime] public bool checkOnGroundStatePaused;
    [RunTime] public bool checkOnGroungPaused => !Claims.IsFree(Claim.Footing);
    [RunTime] public Vector3 currentNormal = Vector3.UnitY;
    /// <summary>Degrees between the ground and the level.</summary>
    [RunTime] public float hitAngle;
    [RunTime] public Transform currentSurfaceBelowPlayer;
    [RunTime] public bool terrainDetected;
    /// <summary>The last physics step that ended in the air.</summary>
    [RunTime] public float lastTimeAir;

    /// <summary>Seconds after a jump from which on it can end on a slope, and metres from the feet to one that they touch.</summary>
    const float SlidesAfter = .15f, Touching = .12f;

    bool checkOnGroundStatePausedFFOrZG;
    Hit ground;
    /// <summary>Of whatever the character stands on and is carried by.</summary>
    Vector3 surfaceVelocity;
    Vector3 lastFeet;

    public bool isPlayerOnGround() => playerOnGround;
    /// <summary>Looks now, whatever the last step found.</summary>
    public bool checkIfPlayerOnGroundWithRaycast() =>
        playerTransform != null && Physics.Ray(playerTransform.Position + playerTransform.Up, -playerTransform.Up, 1.3f, layer, triggers: false);

    public void checkOnGround()
    {
        if (mainRigidbody is null) return;

        if (checkOnGroungPaused)
        {
            ForgetSurface();
            if (playerOnGround) RideOnSurface();
            return;
        }
        if (pauseAllPlayerDownForces) return;
        if (gravityPowerActive || usingJetpack || flyModeActive || swimModeActive || externalControlBehaviorForAirTypeActive)
        {
            setOnGroundState(false);
            LeaveSurface();
            ForgetMomentum();
            return;
        }

        if (!Rises())
        {
            bool stood = playerOnGround;
            playerOnGround = false;
            if (FindGround(stood)) Touch(stood);
            else ForgetSurface();
            bool turnsOnLine = characterRotatingToSurface && lockedCameraActive && isPlayerMovingOn2_5dWorld();
            if (playerOnGround && !turnsOnLine) HoldToGround();
            if (playerOnGround && useAutoCrouch) updateAutoCrouchCheck();
            lastFeet = mainRigidbody.Position;
        }
        if (playerOnGround) return;

        LeaveSurface();
        lastTimeAir = Time.Now;
    }

    public void setOnGroundState(bool state) => playerOnGround = state && !checkOnGroundStatePaused && !checkOnGroundStatePausedFFOrZG;
    public void setPlayerOnGroundState(bool state) => playerOnGround = state;
    public void setCheckOnGroungPausedState(bool state) => Claims.Set(Claims.Anybody, Claim.Footing, state);
    public void setcheckOnGroundStatePausedState(bool state) => checkOnGroundStatePaused = state;

    public void setCheckOnGrundStatePausedFFOrZGState(bool state)
    {
        if (!state || zeroGravityModeOn && pauseCheckOnGroundStateZG || freeFloatingModeOn && pauseCheckOnGroundStateFF) checkOnGroundStatePausedFFOrZG = state;
    }

    public void setCurrentNormalCharacter(Vector3 newNormal) => currentNormal = newNormal;
    public Transform getCurrentSurfaceBelowPlayer() => currentSurfaceBelowPlayer;
    public float getCurrentSurfaceHitAngle() => hitAngle;
    public bool isTerrainDetected() => terrainDetected;
    public void setTerrainDetectedState(bool state) => terrainDetected = state;

    /// <summary>Too fast upwards to touch the ground: a jump keeps the state that it has.</summary>
    bool Rises()
    {
        if (mainRigidbody is null) return false;

        float fastest = halfJumpPower != 0 ? halfJumpPower : MathF.Abs(gravityForce) / 2;
        var speed = mainRigidbody.Velocity - surfaceVelocity;
        if (Vector3.Dot(speed, playerOnGround ? ground.Normal : playerTransformUp) < fastest) return false;

        // who has jumped against a flight of stairs slides up on it, and has landed
        return playerOnGround || !jump || Time.Now < lastJumpTime + SlidesAfter
            || !Physics.Ray(mainRigidbody.Position + playerTransformUp, -playerTransformUp, out var slope, 1 + Touching, layer, triggers: false)
            || Vector3.Dot(speed, slope.Normal) >= fastest;
    }

    bool FindGround(bool stood)
    {
        hitAngle = 0;
        if (mainRigidbody is null) return false;

        Vector3 feet = mainRigidbody.Position, down = -playerTransformUp, from = feet - down;
        if (Physics.Ray(from, down, out ground, rayDistance, layer, triggers: false)) return true;
        if (!useSphereRaycastForGroundDetection) return false;

        // who has just stood there reaches farther down: stairs and slopes aren't falls
        float reach = stood ? maxExtraRaycastDistanceToGroundDetection : .2f;
        return Physics.Ray(from, down, out ground, rayDistance + reach, layer, triggers: false) || OnEdge(feet, down);
    }

    /// <summary>Stands on the edge of something, with solid ground right ahead; or hangs over a gap where nothing moves any more.</summary>
    bool OnEdge(Vector3 feet, Vector3 down)
    {
        if (!Physics.SphereCast(feet - down * (sphereCastRadius + .1f) + down * sphereCastOffset, sphereCastRadius, down, out ground, maxDistanceSphereCast,
            layer, triggers: false)) return false;

        if (ground.Distance < .13f && Vector3.DistanceSquared(feet, lastFeet) < 1e-5f)
        {
            ground.Normal = -down;
            return true;
        }

        var ahead = (mainRigidbody.Velocity - surfaceVelocity).Normalized;
        for (float far = .05f; far < .18f; far += .03f)
            if (Physics.Ray(feet + ahead * far - down * .1f, down, out var edge, .17f, layer, triggers: false))
            {
                ground = edge;
                return true;
            }
        return false;
    }

    void Touch(bool stood)
    {
        hitAngle = Vector3.Angle(currentNormal, ground.Normal);
        bool tooSteepToLand = !stood && !checkOnGroundStatePausedFFOrZG && useMaxAngleToCheckOnGroundStateZGFF && hitAngle >= maxAngleToChekOnGroundStateZGFF
            && isPlayerOnFFOrZeroGravityModeOn();
        if (!tooSteepToLand || zeroGravityModeOn && ignoreSetCheckOnGrundStatePausedFFOrZGStateActive) setOnGroundState(true);

        float distance = Vector3.Dot(mainRigidbody.Position - ground.Point, playerTransformUp);
        if (useMaxWalkSurfaceAngle && hitAngle > maxWalkSurfaceAngle && (!useMaxDistanceToCheckSurfaceAngle || distance > maxDistanceToCheckSurfaceAngle))
            playerOnGround = false;

        var carriedBefore = surfaceVelocity;
        RideOnSurface();
        if (ground.Transform != currentSurfaceBelowPlayer)
        {
            if (stood) momentum += (carriedBefore - surfaceVelocity).OnPlane(playerTransformUp);
            (currentSurfaceBelowPlayer, terrainDetected) = (ground.Transform, ground.SceneObject.Get<Terrain>() is not null);
            ground.SceneObject.Get<IUnderfoot>()?.StepOn(this);
        }
    }

    /// <summary>A body takes nobody along by itself, not even who hangs on it.</summary>
    void RideOnSurface() => surfaceVelocity = ground.Body is { IsKinematic: true } carrier ? carrier.VelocityAt(ground.Point) : Vector3.Zero;

    void ForgetSurface() => (currentSurfaceBelowPlayer, terrainDetected) = (null, false);

    /// <summary>Takes the speed of what carried the character along into the air.</summary>
    void LeaveSurface()
    {
        currentVelocity += surfaceVelocity;
        momentum += surfaceVelocity.OnPlane(playerTransformUp);
        surfaceVelocity = Vector3.Zero;
    }
}

using Qorvel.Audio;

namespace Qorvel;

/// <summary>A gun that looks around, turns to whoever its target manager has found, and fires while it sees him. Its owner can aim it himself.</summary>
public partial class AITurret : Behaviour
{
    /// <summary>Degrees a second for each unit of its speed, while it looks around.</summary>
    const float LooksAround = 3;
    const float ReturnsLevel = 3, Farthest = 150;

    /// <summary>What its eye meets.</summary>
    public int layer;
    public float rotationSpeed = 10, overrideRotationSpeed = 10, raycastPositionRotationSpeed = 10;
    /// <summary>The eye, what turns about its own upright axis, and what aims. The first sits on the last.</summary>
    public Transform rayCastPosition, rotatingBase, head;
    /// <summary>Its own, when empty.</summary>
    public manageAITarget targetManager;
    /// <summary>Heard as it gets ready.</summary>
    public Sound locatedEnemy;
    public AudioElement locatedEnemyAudioElement = new();
    public SoundSource audioSource;

    public bool fadePiecesOnDeath = true;
    /// <summary>Seconds in which they fade, and after which nothing is left in any case; 0 for never.</summary>
    public float fadePiecesSpeed = 5, destroyPiecesWaitTime = 10;
    /// <summary>Of the pieces as they fade.</summary>
    public Shader transparent;
    public bool addForceToTurretPiecesOnDeath = true;
    public float forceAmountToPieces = 500, radiusAmountToPieces = 50;

    [RunTime] public bool dead;
    [RunTime] public float speedMultiplier = 1;
    /// <summary>Its owner aims.</summary>
    [RunTime] public bool controlOverriden;
    /// <summary>The camera along which he does.</summary>
    [RunTime] public Transform currentCameraTransformDirection;
    /// <summary>Who is to blame for what it hits; itself, when empty.</summary>
    [RunTime] public SceneObject turretAttacker;

    float? slowed;
    Routine givesBack;

    public float currentRotationSpeed => slowed ?? (controlOverriden ? overrideRotationSpeed : rotationSpeed);

    protected override void OnCreate()
    {
        targetManager ??= Get<manageAITarget>();
        if (locatedEnemy != null) locatedEnemyAudioElement.clip = locatedEnemy;
        if (audioSource != null) locatedEnemyAudioElement.audioSource = audioSource;
        ChooseFirstWeapon();
    }

    protected override void OnFrame()
    {
        if (dead) return;

        if (controlOverriden) Obey();
        else if (targetManager is { onSpotted: true, placeToShoot: { } place, enemyToShoot: { } enemy })
        {
            TurnTo(place.Position);
            Shoot(place.Position, Sees(enemy));
        }
        else if (targetManager is not { paused: true }) LookAround();
    }

    public void setOnSpottedState(bool state)
    {
        if (controlOverriden || dead) return;

        if (state) activateWeapon();
        else deactivateCurrentWeapon();
    }

    /// <summary>Gives it into its owner's hands, or back to itself.</summary>
    public void overrideTurretControlState(bool state)
    {
        StopRoutine(ref givesBack);
        if (state == controlOverriden || dead) return;

        controlOverriden = state;
        targetManager?.paused = state;
        AimAlong(state ? currentCameraTransformDirection : null);
        if (state) return;

        enableOrDisableWeapons(false);
        // it goes on with whomever it had
        if (targetManager is { onSpotted: true }) activateWeapon();
    }

    /// <param name="seconds">Of real time.</param>
    public void disableOverrideAfterDelay(float seconds) => StartRoutine(ref givesBack, GiveBack(seconds));

    IEnumerator<Wait> GiveBack(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        overrideTurretControlState(false);
    }

    // a slowed one follows at just this speed
    public void setReducedVelocity(float value) => (slowed, speedMultiplier) = (value, value);
    public void setNormalVelocity() => (slowed, speedMultiplier) = (null, 1);

    /// <summary>It breaks apart. Bind it to whatever ends it.</summary>
    public void setDeathState()
    {
        if (dead) return;

        deactivateCurrentWeapon();
        dead = true;
        targetManager?.Enabled = false;
        foreach (var felt in SceneObject.GetAllBelow<Collider>()) felt.Enabled = false;
        foreach (var piece in Pieces.Loosen(SceneObject, Blow))
        {
            piece.Transform.SetParent(Transform);
            piece.SceneObject.Layer = Math.Max(Layers.Find("Ignore Raycast"), 0);
        }
        float lasts = fadePiecesOnDeath ? fadePiecesSpeed : destroyPiecesWaitTime;
        if (fadePiecesOnDeath && destroyPiecesWaitTime > 0) lasts = MathF.Min(lasts, destroyPiecesWaitTime);
        if (lasts > 0) Pieces.GoAfter(SceneObject, fadePiecesOnDeath ? 0 : lasts, fadePiecesOnDeath ? lasts : 0, transparent, null);
    }

    void Blow(Body piece)
    {
        if (addForceToTurretPiecesOnDeath) piece.AddExplosion(forceAmountToPieces, Transform.Position + Transform.Up, radiusAmountToPieces, 3);
    }

    void LookAround()
    {
        rotatingBase?.Turn(rotatingBase.Up, currentRotationSpeed * LooksAround * Time.FrameTime);
        float share = Maths.Approach(ReturnsLevel * speedMultiplier, Time.FrameTime);
        foreach (var part in (ReadOnlySpan<Transform>)[head, rayCastPosition])
            part?.LocalRotation = Quaternion.Blend(part.LocalRotation, Quaternion.Identity, share);
    }

    void TurnTo(Vector3 place)
    {
        float share = Maths.Approach(currentRotationSpeed, Time.FrameTime);
        var up = Transform.Up;
        if (rotatingBase != null && (place - rotatingBase.Position).OnPlane(up) is var ahead && ahead != Vector3.Zero)
            rotatingBase.Rotation = Quaternion.Blend(rotatingBase.Rotation, Quaternion.Look(ahead, up), share);
        if (head != null) head.Rotation = Quaternion.Blend(head.Rotation, Quaternion.Look(place - head.Position, up), share);
    }

    bool Sees(SceneObject enemy) => rayCastPosition != null
        && Physics.Ray(rayCastPosition.Position, rayCastPosition.Forward, out var hit, float.PositiveInfinity, layer, triggers: false)
        && (hit.Transform.IsBelow(enemy.Transform) || applyDamage.getCharacterOrVehicle(hit.SceneObject) == enemy);

    /// <summary>Goes where its owner looks, and fires while he wants it to.</summary>
    void Obey()
    {
        if (currentCameraTransformDirection is not { IsDestroyed: false } view) return;

        var place = view.Position + view.Forward
            * (Physics.Ray(view.Position, view.Forward, out var hit, Farthest, layer, triggers: false) ? hit.Distance : Farthest);
        rayCastPosition?.Rotation = Quaternion.Blend(rayCastPosition.Rotation, Quaternion.Look(place - rayCastPosition.Position, Transform.Up),
            Maths.Approach(raycastPositionRotationSpeed, Time.FrameTime));
        TurnTo(place);
        if (shootingWeapons) Shoot(place, mayFire: true);
    }
}

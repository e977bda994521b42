using Qorvel.Audio;

namespace Qorvel;

/// <summary>A gun that looks around, turns to whoever its target manager has found, and fires while it sees him. A player can aim it himself.</summary>
public partial class AITurret : Behaviour
{
    /// <summary>Degrees a second for each unit of its speed, while it looks around.</summary>
    const float LooksAround = 3;
    const float ReturnsLevel = 3;
    /// <summary>The share of its speed with which it turns to somebody of whom it isn't sure yet.</summary>
    const float Doubting = .4f;

    /// <summary>What its eye meets.</summary>
    public int layer;
    public float rotationSpeed = 10;
    /// <summary>The eye, what turns about its own upright axis, and what aims. The first sits on the last.</summary>
    public Transform rayCastPosition, rotatingBase, head;
    /// <summary>Its own, when empty.</summary>
    public manageAITarget targetManager;
    /// <summary>Heard as it gets ready.</summary>
    public Sound locatedEnemy;
    public AudioElement locatedEnemyAudioElement = new();
    public SoundSource audioSource;

    [RunTime] public float speedMultiplier = 1;
    /// <summary>Who is to blame for what it hits; itself, when empty.</summary>
    [RunTime] public SceneObject turretAttacker;

    float? slowed;

    public float currentRotationSpeed => slowed ?? (controlOverriden ? overrideRotationSpeed : rotationSpeed);

    protected override void OnCreate()
    {
        targetManager ??= Get<manageAITarget>();
        if (locatedEnemy != null) locatedEnemyAudioElement.clip = locatedEnemy;
        if (audioSource != null) locatedEnemyAudioElement.audioSource = audioSource;
        currentWeaponName = defaultWeaponActiveName;
        if (randomWeaponAtStart) currentWeaponName = RandomWeapon() ?? currentWeaponName;
    }

    protected override void OnFrame()
    {
        if (dead) return;

        BeCarried();
        if (controlOverriden) Obey();
        else if (targetManager is not { paused: true } and not { hacking: true }) Guard();
    }

    void Guard()
    {
        if (targetManager is { onSpotted: true, placeToShoot: { } place, enemyToShoot: { } enemy })
        {
            TurnTo(place.Position, currentRotationSpeed);
            Shoot(place.Position, Sees(enemy));
        }
        else if (targetManager is { checkingThreat: true, placeToShoot: { } doubtful }) TurnTo(doubtful.Position, currentRotationSpeed * Doubting);
        else LookAround();
    }

    /// <summary>Told by its target manager, as is the next.</summary>
    public void setOnSpottedState(bool state)
    {
        if (controlOverriden || dead) return;

        if (state) activateWeapon();
        else deactivateCurrentWeapon();
    }

    public void cancelCheckSuspectTurret() => setOnSpottedState(false);

    public void setNewTurretAttacker(SceneObject newAttacker) => turretAttacker = newAttacker;

    // a slowed one follows at just this speed
    public void setReducedVelocity(float value) => (slowed, speedMultiplier) = (value, value);
    public void setNormalVelocity() => (slowed, speedMultiplier) = (null, 1);

    void LookAround()
    {
        rotatingBase?.Turn(rotatingBase.Up, currentRotationSpeed * LooksAround * Time.FrameTime);
        float share = Maths.Approach(ReturnsLevel * speedMultiplier, Time.FrameTime);
        foreach (var part in (ReadOnlySpan<Transform>)[head, rayCastPosition])
            part?.LocalRotation = Quaternion.Blend(part.LocalRotation, Quaternion.Identity, share);
    }

    void TurnTo(Vector3 place, float speed)
    {
        float share = Maths.Approach(speed, Time.FrameTime);
        var up = Transform.Up;
        if (rotatingBase != null && (place - rotatingBase.Position).OnPlane(up) is var ahead && ahead != Vector3.Zero)
            rotatingBase.Rotation = Quaternion.Blend(rotatingBase.Rotation, Quaternion.Look(ahead, up), share);
        if (head != null) head.Rotation = Quaternion.Blend(head.Rotation, Quaternion.Look(place - head.Position, up), share);
    }

    bool Sees(SceneObject enemy) => rayCastPosition != null
        && Physics.Ray(rayCastPosition.Position, rayCastPosition.Forward, out var hit, float.PositiveInfinity, layer, triggers: false)
        && (hit.Transform.IsBelow(enemy.Transform) || applyDamage.getCharacterOrVehicle(hit.SceneObject) == enemy);
}

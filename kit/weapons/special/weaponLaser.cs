using Qorvel.Audio;

namespace Qorvel;

/// <summary>A beam out of a weapon that burns its rounds, hurts what it touches, and can be thrown back by whatever it meets.</summary>
public class weaponLaser : laser
{
    /// <summary>Metres by which smoke rises before what is hit.</summary>
    const float Before = .02f;

    /// <summary>For each sixtieth of a second or, with a rate, each time.</summary>
    public float laserDamage = .3f;
    /// <summary>What the beam can meet.</summary>
    public int layer;
    /// <summary>The second kind is thrown back.</summary>
    public laserDevice.laserType lasertype;
    public int reflactionLimit = 10;

    /// <summary>Seconds between two times that it takes rounds.</summary>
    public float useEnergyRate;
    public int amountEnergyUsed;
    /// <summary>It hurts only after so many seconds, and then each time after so many more.</summary>
    public bool useMinTimeToUseLaserDamageRate;
    public float minTimeToUseLaserDamageRate, laserDamageRate;

    public Sound laserEffect;
    public AudioElement laserEffectAudioElement = new();
    public SoundSource mainAudioSource;
    public float playSoundRate;

    public playerWeaponSystem weaponManager;
    /// <summary>Found in the hub of whoever carries the weapon.</summary>
    public Transform mainCameraTransform;
    public SceneObject player;
    public SceneObject hitSmoke, hitSparks, laserLight;

    [RunTime] public bool weaponLaserEnabled;
    /// <summary>It went out for lack of rounds, and waits for new ones.</summary>
    [RunTime] public bool reloading;
    /// <summary>The device whose beam it carries on.</summary>
    [RunTime] public SceneObject currentLaser;
    [RunTime] public Vector3 laserHitPosition;

    readonly List<Vector3> points = [];
    Transform smokesAt;
    float lastTimeLaserActive, lastTimeLaserDamage, lastTimeUsed, lastTimeSoundPlayed = float.NegativeInfinity;

    Transform eyes => mainCameraTransform == null ? Transform : mainCameraTransform;

    protected override void OnStart()
    {
        if (laserEffect != null) laserEffectAudioElement.clip = laserEffect;
        if (mainAudioSource != null) laserEffectAudioElement.audioSource = mainAudioSource;
        reflactionLimit++;
        smokesAt = hitSmoke?.Transform.Parent;
        Draw();
        ShowEnd(null);
        laserLight?.Active = false;
    }

    protected override void OnAfterFrame()
    {
        if (reloading) reloading = !Specials.IsReady(weaponManager);
        if (!weaponLaserEnabled) return;

        if (!Specials.IsInHand(weaponManager))
        {
            disableWeaponLaser();
            return;
        }
        // nobody is hurt while the game stands still
        if (Time.FrameTime <= 0) return;
        if (weaponManager != null && !Specials.Burn(weaponManager, ref lastTimeUsed, useEnergyRate, amountEnergyUsed))
        {
            disableWeaponLaser();
            reloading = true;
            return;
        }

        if (Time.Now > lastTimeSoundPlayed + playSoundRate)
        {
            lastTimeSoundPlayed = Time.Now;
            if (laserEffectAudioElement.clip != null) AudioPlayer.PlayOneShot(laserEffectAudioElement, SceneObject);
        }
        Shine();
        animateLaser();
    }

    protected override void OnDisable() => disableWeaponLaser();
    protected override void OnDestroy() => hitSmoke?.Destroy();

    public void enableWeaponLaser() => setWeaponLaserState(true);
    public void disableWeaponLaser() => setWeaponLaserState(false);

    public void setWeaponLaserState(bool state)
    {
        state &= !reloading;
        if (state == weaponLaserEnabled) return;

        weaponLaserEnabled = state;
        if (state)
        {
            if (Specials.BearerOf(weaponManager) is { } hub) (player, mainCameraTransform) = (hub.SceneObject, Specials.EyesOf(weaponManager));
            (lastTimeLaserActive, lastTimeLaserDamage) = (Time.Now, 0);
        }
        laserLight?.Active = state;
        // smoke stays where it rises, wherever the weapon goes
        if (hitSmoke != null) hitSmoke.Transform.SetParent(state ? null : smokesAt);
        if (state) return;

        points.Clear();
        Draw();
        ShowEnd(null);
    }

    /// <summary>Takes over the beam of a device, to hand it to whatever this one reaches.</summary>
    public void setLaserInfo(laserDevice.laserType newLaserType, SceneObject newLaser, Vector3 newLaserHitPosition)
    {
        (laserHitPosition, currentLaser) = (newLaserHitPosition, newLaser);
        lasertype = newLaserType;
        setColor();
    }

    public void removeLaserInfo() => currentLaser = null;

    public void setColor()
    {
        if (currentLaser?.Get<laser>() is { } carried) BeamColor = carried.BeamColor;
    }

    /// <summary>Straight from the weapon to what its bearer looks at and, if it is thrown back, on from there.</summary>
    void Shine()
    {
        var (from, way) = (Specials.LookFrom(player, eyes), eyes.Forward);
        points.Clear();
        points.Add(Transform.Position);
        Hit? last = null;
        int most = lasertype == laserDevice.laserType.refraction ? Math.Max(1, reflactionLimit) : 1;
        while (points.Count <= most && Physics.Ray(from, way, out var hit, layers: layer, triggers: false) && !IsOwn(hit.SceneObject, points.Count))
        {
            if (last is null) Transform.LookAt(hit.Point);
            points.Add(hit.Point);
            (last, laserDistance) = (hit, hit.Distance);
            damageTarget(hit.SceneObject, way, hit.Point);
            (from, way) = (hit.Point, (way - 2 * Vector3.Dot(way, hit.Normal) * hit.Normal).Normalized);
        }

        if (last is null)
        {
            Transform.Rotation = eyes.Rotation;
            laserDistance = laserDevice.Farthest;
            points.Add(Transform.Position + Transform.Forward * laserDistance);
        }
        // a beam that goes on into the air has no end to be seen
        bool ends = last is not null && points.Count > most;
        ShowEnd(ends ? last : null);
        Draw();
        if (ends) connectLasers(last.Value.SceneObject);
    }

    // it comes back to whoever sent it out, but doesn't begin at him
    bool IsOwn(SceneObject found, int segment) => segment == 1 && player != null && (found == player || found.Transform.IsBelow(player.Transform));

    void damageTarget(SceneObject found, Vector3 direction, Vector3 place)
    {
        if (player != null && (found == player || found.Transform.IsBelow(player.Transform))) return;

        float damage = laserDamage * Time.FrameTime * 60;
        if (useMinTimeToUseLaserDamageRate)
        {
            if (Time.Now <= lastTimeLaserActive + minTimeToUseLaserDamageRate || Time.Now <= lastTimeLaserDamage + laserDamageRate) return;

            (lastTimeLaserDamage, damage) = (Time.Now, laserDamage);
        }
        applyDamage.Hurt(found, Blow(new(damage, direction, place, player, SceneObject) { IsConstant = true }));
    }

    /// <summary>Adds how the blow can be met.</summary>
    protected virtual Damage Blow(Damage blow) => weaponManager is not { weaponSettings: { } gun } ? blow
        : blow with { IgnoresShield = gun.ignoreShield, CanBeBlocked = gun.damageCanBeBlocked, Type = gun.damageTypeID };

    /// <summary>A receiver of its colour or a free cube gets the beam that it carries, straight from where that was caught.</summary>
    void connectLasers(SceneObject found)
    {
        if (currentLaser?.Get<laserDevice>() is not { } device) return;

        device.hitPointPosition = laserHitPosition;
        if (!device.connectTo(found, BeamColor)) return;

        currentLaser = null;
        disableWeaponLaser();
    }

    void ShowEnd(Hit? end)
    {
        hitSparks?.Active = end is not null;
        hitSmoke?.Active = end is not null;
        if (end is not { } hit) return;

        hitSparks?.Transform.SetPose(hit.Point, Quaternion.Look(hit.Normal, Transform.Up));
        hitSmoke?.Transform.SetPose(hit.Point - Transform.Forward * Before, Quaternion.Identity);
    }

    void Draw()
    {
        if (lRenderer != null) lRenderer.Points = [.. points];
    }
}

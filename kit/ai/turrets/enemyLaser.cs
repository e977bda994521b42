namespace Qorvel;

/// <summary>A beam that burns whoever stands in it.</summary>
public class enemyLaser : laser
{
    public int layer;
    /// <summary>For each sixtieth of a second or, with a rate, each time.</summary>
    public float laserDamage = .2f;
    /// <summary>Burns every so many seconds, not all the time; whoever steps into it has as long.</summary>
    public bool useDamageRate;
    public float damageRate = .3f;
    public bool ignoreShield;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;

    /// <summary>Where it ends.</summary>
    public SceneObject hitParticles, hitSparks;
    public bool useCustomLaserPosition;
    public Transform customLaserPosition;
    /// <summary>Who is to blame.</summary>
    public SceneObject owner;

    float? lastTimeDamageActive;

    public void setOwner(SceneObject newOwner) => owner = newOwner;

    protected override void OnFrame()
    {
        // nobody is hurt while the game stands still
        if (Time.FrameTime <= 0) return;

        var from = useCustomLaserPosition && customLaserPosition != null ? customLaserPosition : Transform;
        bool meets = Physics.Ray(from.Position, from.Forward, out var hit, layers: layer, triggers: false);
        hitSparks?.Active = meets;
        hitParticles?.Active = meets;
        laserDistance = meets ? hit.Distance : laserDevice.Farthest;
        if (!meets) lastTimeDamageActive = Time.Now;
        else
        {
            if (!useDamageRate || lastTimeDamageActive is not { } last || Time.Now >= last + damageRate) Burn(hit, from.Forward);
            hitParticles?.Transform.SetPose(Vector3.Lerp(hit.Point, from.Position, .02f), Quaternion.Identity);
            hitSparks?.Transform.SetPose(hit.Point, Quaternion.Look(hit.Normal, from.Up));
        }
        if (lRenderer != null)
        {
            lRenderer.PointCount = 2;
            (lRenderer.Points[0], lRenderer.Points[1]) = (from.Position, from.Position + from.Forward * laserDistance);
        }
        animateLaser();
    }

    void Burn(in Hit hit, Vector3 way)
    {
        const float within = .25f;
        lastTimeDamageActive = Time.Now;
        float damage = useDamageRate ? laserDamage : laserDamage * Time.FrameTime * 60;
        applyDamage.Hurt(hit.SceneObject, new(damage, -way, hit.Point - hit.Normal * within, owner, SceneObject)
        {
            IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
        });
    }
}

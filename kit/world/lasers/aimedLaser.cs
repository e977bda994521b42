namespace Qorvel;

/// <summary>A beam that somebody aims with his eyes and that hurts, which can be thrown back, and carry on that of a device.</summary>
public abstract class aimedLaser : laser
{
    /// <summary>Metres by which smoke rises before what is hit.</summary>
    const float Before = .02f;

    /// <summary>For each sixtieth of a second.</summary>
    public float laserDamage = .3f;
    /// <summary>What the beam can meet.</summary>
    public int layer;
    /// <summary>The second kind is thrown back.</summary>
    public laserDevice.laserType lasertype;
    public int reflactionLimit = 10;
    public Transform mainCameraTransform;
    public SceneObject player;
    public SceneObject hitSmoke, hitSparks;

    /// <summary>The device whose beam it carries on.</summary>
    [RunTime] public SceneObject currentLaser;
    [RunTime] public Vector3 laserHitPosition;

    readonly List<Vector3> points = [];

    protected override void OnStart() => reflactionLimit++;

    /// <summary>Takes over the beam of a device, to hand it to whatever this one reaches.</summary>
    public void setLaserInfo(laserDevice.laserType newLaserType, SceneObject newLaser, Vector3 newLaserHitPosition)
    {
        (laserHitPosition, currentLaser, lasertype) = (newLaserHitPosition, newLaser, newLaserType);
        setColor();
    }

    public void removeLaserInfo() => currentLaser = null;

    public void setColor()
    {
        if (currentLaser?.Get<laser>() is { } carried) BeamColor = carried.BeamColor;
    }

    /// <summary>Straight to what he looks at and, if it is thrown back, on from there.</summary>
    protected void Shine()
    {
        var eyes = mainCameraTransform == null ? Transform : mainCameraTransform;
        var (from, way) = (Specials.LookFrom(player, eyes), eyes.Forward);
        points.Clear();
        points.Add(Transform.Position);
        Hit? last = null;
        int most = lasertype == laserDevice.laserType.refraction ? Math.Max(1, reflactionLimit) : 1;
        // it comes back to whoever sent it out, but doesn't begin at him
        while (points.Count <= most && Physics.Ray(from, way, out var hit, layers: layer, triggers: false) && !(points.Count == 1 && IsOwn(hit.SceneObject)))
        {
            if (last is null) Transform.LookAt(hit.Point);
            points.Add(hit.Point);
            (last, laserDistance) = (hit, hit.Distance);
            if (!IsOwn(hit.SceneObject)) Hurt(hit.SceneObject, way, hit.Point);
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

    bool IsOwn(SceneObject found) => player != null && (found == player || found.Transform.IsBelow(player.Transform));

    protected abstract void Hurt(SceneObject found, Vector3 direction, Vector3 place);

    /// <summary>A receiver of its colour or a free cube gets the beam that it carries, straight from where that was caught.</summary>
    public void connectLasers(SceneObject found)
    {
        if (currentLaser?.Get<laserDevice>() is not { } device) return;

        device.hitPointPosition = laserHitPosition;
        if (!device.connectTo(found, BeamColor)) return;

        currentLaser = null;
        HandedOn();
    }

    /// <summary>The device's own beam goes on from here, and this one is over.</summary>
    protected abstract void HandedOn();

    protected void Clear()
    {
        points.Clear();
        Draw();
        ShowEnd(null);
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
        if (lRenderer == null) return;

        lRenderer.PointCount = points.Count;
        points.CopyTo(lRenderer.Points);
    }
}

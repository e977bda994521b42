/*
 * Gives running tools a sound, wavering strands and dust, switches a beam between two types, and
 * burns whatever stands in a flame. After a frame AtWork reads the tool's own state; the same
 * check refills the list of held points, and the strands are drawn from that list, so the check
 * has to come first. Scorching works on physics steps instead, and only while its flame object is
 * active, which Begin and End switch.
 */
namespace HollowHunt;

/// <summary>What is seen and heard of a tool while it does something. Whoever has things hang before it keeps it raised.</summary>
public class AtWork : Behaviour
{
    /// <summary>Points of a bond from the muzzle to a thing, and how far it strays.</summary>
    const int Points = 9;
    const float Strays = .07f;
    /// <summary>Metres ahead from which dust comes, and how many grains a second.</summary>
    const float Far = 4, Grains = 70;

    public Behaviour tool;
    public Transform muzzle;
    public SoundSource voice;
    public LineRenderer bond;

    readonly List<Vector3> held = [], points = [];
    playerWeaponSystem gun;
    /// <summary>
    /// Last frame's answer, so that the voice starts and stops only when the answer changes and
    /// isn't begun anew each frame.
    /// </summary>
    bool wasAtWork;
    float due;

    /// <summary>From 0 to 1: how hard it would throw.</summary>
    float Charge => tool switch
    {
        gravityGun { chargingThrowObject: true } pull => pull.holdTimer / pull.maxThrowForce,
        attrackObjectsSystem swarm => swarm.carryingObjects ? swarm.currentForceToLaunchObjects / swarm.maxThrowForce : 0,
        _ => 0,
    };

    protected override void OnStart() => gun = Get<playerWeaponSystem>();

    protected override void OnAfterFrame()
    {
        bool isAtWork = IsAtWork();
        if (isAtWork != wasAtWork)
        {
            wasAtWork = isAtWork;
            if (isAtWork) voice.Play();
            else voice.Stop();
        }
        Bind();
        if (!isAtWork) return;

        float charge = Charge;
        voice.Pitch = 1 + charge;
        // Only held things count here; a vacuum or a laser leaves the list empty and so doesn't
        // renew the time of the last shot.
        if (held.Count > 0 && gun.weaponsManager is { } holder) holder.setLastTimeFired();
        if (tool is vacuumGun { vacuumActive: true }) DrawDust();
    }

    bool IsAtWork()
    {
        held.Clear();
        switch (tool)
        {
            case gravityGun { objectHeldRigidbody: { } body } pull when pull.isGrabbedObject():
                held.Add(body.WorldCenterOfMass);
                return true;
            case attrackObjectsSystem { carryingObjects: true } swarm:
                foreach (var thing in swarm.grabbedObjectList)
                    if (thing.objectToMove != null) held.Add(thing.mainRigidbody.WorldCenterOfMass);
                return true;
            case healerWeapon { targetFound: true } heals when heals.currentHealthElement != null:
                held.Add((applyDamage.getPlaceToShoot(heals.currentHealthElement) ?? heals.currentHealthElement.Transform).Position);
                return true;
            default: return tool is vacuumGun { vacuumActive: true } or vacuumGun { expelActive: true } or weaponLaser { weaponLaserEnabled: true }
                or flamethrowerWeapon { weaponEnabled: true };
        }
    }

    /// <summary>Two strands to each thing, there and back, that never lie still.</summary>
    void Bind()
    {
        // When the tool lets go, one more pass with no points wipes the strands; after that this
        // returns early.
        if (bond == null || held.Count == 0 && bond.PointCount == 0) return;

        points.Clear();
        var from = muzzle.Position;
        foreach (var to in held)
            for (int way = 0; way < 2; way++)
                for (int i = 0; i < Points; i++)
                {
                    // The offset is zero at both ends, so the strands meet at the muzzle and at
                    // the thing. For i = 2, along is .25: the way out strays by sin(.25π) * .07,
                    // about .05, and the way back, at share .75, by as much with the sign
                    // reversed. It ends at the muzzle, where the next thing's strands begin, so
                    // one line serves them all.
                    float along = i / (Points - 1f), share = way == 0 ? along : 1 - along, off = MathF.Sin(share * MathF.PI) * Strays * (way == 0 ? 1 : -1);
                    float turn = Time.Now * 9 + share * 7 + way * 2;
                    points.Add(Vector3.Lerp(from, to, share) + (muzzle.Right * MathF.Cos(turn) + muzzle.Up * MathF.Sin(turn)) * off);
                }
        bond.Points = [.. points];
        bond.StartWidth = bond.EndWidth = .014f + Charge * .03f;
    }

    void DrawDust()
    {
        // Keeps the fraction between frames: at 60 frames a second 1.17 falls due, one grain goes
        // and .17 waits.
        due += Grains * Time.FrameTime;
        for (; due >= 1; due--)
        {
            var beside = Chance.InCircle * .9f;
            Sprays.Sucked.Send(muzzle.Position + muzzle.Forward * Chance.Range(Far / 3, Far) + muzzle.Right * beside.X + muzzle.Up * beside.Y,
                muzzle.Position, 7);
        }
    }
}

/// <summary>The beam goes straight or is thrown back by what it meets.</summary>
public class BeamSwitch : Behaviour
{
    public weaponLaser beam;

    public BeamSwitch On(SceneObject weapon)
    {
        weapon.Add(this);
        return this;
    }

    public void Turn() => beam.lasertype = beam.lasertype == laserDevice.laserType.simple ? laserDevice.laserType.refraction : laserDevice.laserType.simple;
}

/// <summary>Hurts whatever stands in a flame.</summary>
public class Scorching : Behaviour
{
    const float Reach = 5, Wide = .45f, InASecond = 55, Step = .1f;

    public SceneObject flame;
    public playerWeaponSystem gun;

    readonly List<Collider> near = [];
    readonly HashSet<SceneObject> burnt = [];
    float last;

    public void Begin() => flame.Active = true;
    public void End() => flame.Active = false;

    protected override void OnPhysicsStep()
    {
        if (!flame.ActiveInScene || Time.Now < last + Step) return;

        last = Time.Now;
        var (from, way) = (flame.Transform.Position, flame.Transform.Forward);
        // Only the ground layer shortens the flame, so that it doesn't burn through a wall: one 2
        // metres off leaves 2 of the 5.
        float far = Physics.Ray(from, way, out var wall, Reach, GameLayers.Ground, triggers: false) ? wall.Distance : Reach;
        near.Clear();
        // Starts one radius ahead, so that the round end doesn't reach back behind the nozzle.
        Physics.OverlapCapsule(from + way * Wide, from + way * far, Wide, near, Firearm.Targets, triggers: false);
        burnt.Clear();
        foreach (var part in near)
        {
            var whole = applyDamage.getCharacterOrVehicle(part.SceneObject) ?? part.SceneObject;
            // A body of many colliders is hurt once a turn, for 55 * .1 = 5.5, and whoever carries
            // the gun not at all.
            if (whole == gun.playerControllerGameObject || !burnt.Add(whole)) continue;

            applyDamage.Hurt(part.SceneObject, new(InASecond * Step, way, part.Transform.Position, gun.playerControllerGameObject, gun.SceneObject)
            {
                IsConstant = true, SearchesWeakSpot = false, CanBeBlocked = false,
            });
        }
    }
}

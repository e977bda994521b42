namespace HollowHunt;

/// <summary>Keeps fighters an arm's length apart, so that a blow ends at the skin and not behind a back.</summary>
public class ElbowRoom : Behaviour
{
    /// <summary>Metres round his middle; twice that lies between two who fight.</summary>
    const float Radius = .46f;

    /// <summary>Metres by which arms give way, and metres a second by which each of two is set back who lunge at once.</summary>
    const float Gives = .06f, Parted = 12;

    /// <summary>
    /// Metres of reach from which on a weapon that strikes keeps off whoever stands before it, so much less than it reaches, metres a
    /// second by which both are parted then, and degrees to either side.
    /// </summary>
    const float Long = 1.5f, Point = .45f, Steps = 2.5f, Before = 50;

    static readonly List<ElbowRoom> all = [];

    static readonly PhysicsMaterial glides = new() { Friction = 0, FrictionCombine = Combine.Minimum };

    public CapsuleCollider room;

    /// <summary>Somebody who may stand closer, because they belong together.</summary>
    ElbowRoom friend;

    playerController who;
    closeCombatSystem fists;
    grabbedObjectMeleeAttackSystem blades;

    public static void Give(SceneObject character)
    {
        CapsuleCollider room = new() { Radius = Radius, Height = 1.5f, Center = new(0, .95f, 0), Enabled = false, Material = glides };
        character.Add(new SceneObject("Elbow room") { Layer = GameLayers.Elbows, Parts = [room] });
        character.Add(new ElbowRoom { room = room });
    }

    protected override void OnStart()
    {
        who = Get<playerController>();
        (fists, blades) = (Get<closeCombatSystem>(), Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem);
    }

    public void Spare(ElbowRoom other)
    {
        Physics.Ignore(room, friend?.room, ignore: false);
        Physics.Ignore(room, other?.room);
        friend = other;
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    protected override void OnFrame()
    {
        // so does whoever has a gun in his hands, or only stands there to be struck
        bool fights = who is { isDead: false, driving: false } && !Qorvel_Utils.isSharedActionActiveOnCharacter(SceneObject)
            && (fists is { currentPlayerMode: true } || blades is { carryingObject: true }
            || who.weaponsManager?.isUsingWeapons() == true || fists == null && blades == null);
        if (room.Enabled != fights) room.Enabled = fights;
    }

    /// <summary>Blows carry bodies along, which no wall between them would stop in time.</summary>
    protected override void OnAfterFrame()
    {
        if (!room.Enabled) return;

        for (int i = all.IndexOf(this) + 1; i < all.Count; i++)
        {
            var other = all[i].Transform;
            var way = other.Position - Transform.Position;
            if (!all[i].room.Enabled || MathF.Abs(way.Y) > 1 || friend == all[i] || all[i].friend == this) continue;

            way = way.OnPlane(Transform.Up);
            float far = way.Length(), near = Radius * 2 - Gives - far, most = Parted;
            if (near <= 0) (near, most) = (MathF.Max(KeepsOff(way), all[i].KeepsOff(-way)) - far, Steps);
            if (near <= 0) continue;

            // whoever steps up to the other has arrived
            Get<matchPlayerToTargetSystem>()?.stopMovement();
            other.SceneObject.Get<matchPlayerToTargetSystem>()?.stopMovement();
            // each goes half of it
            var aside = (way == Vector3.Zero ? Transform.Forward : way.Normalized) * MathF.Min(near / 2, most * Time.FrameTime);
            Transform.Position -= aside;
            other.Position += aside;
        }
    }

    /// <summary>Nobody walks up the shaft of a spear until it could strike again.</summary>
    float KeepsOff(Vector3 way) =>
        blades is { attackInProcess: true, currentAttackInfo: { matchPositionOffset: > Long, playerOnGroundToActivateAttack: true } attack }
            && Time.Now < blades.lastTimeAttackActive + attack.minDelayBeforeNextAttack && Vector3.Angle(Transform.Forward, way) < Before
            ? attack.matchPositionOffset - Point : 0;
}

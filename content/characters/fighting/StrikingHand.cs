using Qorvel.Audio;

namespace HollowHunt;

/// <summary>Bends the way of a fist, a foot or a blade to where it hits, and stops it there: at the skin, at raised arms, at a wall.</summary>
public class StrikingHand : Behaviour
{
    /// <summary>Metres from the wrist to what touches, from the middle of a body to its skin, and from there to raised arms.</summary>
    const float Knuckles = .12f, Skin = .13f, Arms = .1f;

    /// <summary>Seconds in which the way bends before the blow hurts, and straightens after it.</summary>
    const float Bends = .1f, Straightens = .12f;

    /// <summary>Metres by which a movement is bent at the most.</summary>
    const float Farthest = .55f;

    /// <summary>Metres: half as far as a blow goes.</summary>
    const float Reach = .7f;

    readonly List<Collider> near = [];

    static readonly Bone[] parts = [Bone.Head, Bone.UpperChest, Bone.Spine];

    Animator body;
    closeCombatSystem fists;
    grabbedObjectMeleeAttackSystem blades;
    matchPlayerToTargetSystem steps;
    object blow, stopped;
    float begun;
    Transform victim;

    protected override void OnStart()
    {
        body = Get<Animator>();
        blades = Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem;
    }

    protected override void OnIkPass(int layer)
    {
        fists ??= Get<closeCombatSystem>();
        if (fists?.currentAttack is { } punch)
        {
            Notice(punch);
            if (fists.combatLimbList.Find(limb => limb.limbType == punch.limbForAttack) is { } limb)
                Land(GoalOf(limb.limbType), punch.damageTriggerActiveInfoList);
        }
        else if (blades is { attackInProcess: true, currentAttackInfo: { } cut, currentHitCombat: { } edge })
        {
            Notice(cut);
            // whoever leaps comes down on him with all of it
            if (cut.attackType.Length == 0) KeepOutside(edge, cut.damageTriggerActiveInfoList[0].delayToActiveTrigger);
        }
        else blow = stopped = null;
    }

    static LimbGoal GoalOf(closeCombatSystem.colliderPlace limb) => limb switch
    {
        closeCombatSystem.colliderPlace.left_arm => LimbGoal.LeftHand, closeCombatSystem.colliderPlace.right_arm => LimbGoal.RightHand,
        closeCombatSystem.colliderPlace.left_leg => LimbGoal.LeftFoot, _ => LimbGoal.RightFoot,
    };

    void Notice(object now)
    {
        if (blow == now) return;

        (blow, begun) = (now, Time.Now);
        steps ??= Get<matchPlayerToTargetSystem>();
        victim = steps?.getCurrentTargetToMatchPosition() ?? WhoeverStandsThere();
    }

    Transform WhoeverStandsThere()
    {
        const int people = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;
        Physics.OverlapSphere(Transform.Position + Transform.Up + Transform.Forward * Reach, Reach, near, people, triggers: false);
        Transform best = null;
        foreach (var one in near)
            if (applyDamage.getCharacter(one.SceneObject)?.Transform is { } who && who != Transform
                && (best == null || Vector3.Distance(who.Position, Transform.Position) < Vector3.Distance(best.Position, Transform.Position))) best = who;
        near.Clear();
        return best;
    }

    void Land(LimbGoal goal, List<closeCombatSystem.damageTriggerActiveInfo> moments)
    {
        float since = Time.Now - begun, from = moments[0].delayToActiveTrigger, to = moments[^1].delayToActiveTrigger;
        var hand = body.GetIkPosition(goal);
        var place = hand;
        if (Place(hand) is { } skin)
        {
            float weight = Maths.SmoothStep(Math.Clamp(MathF.Min((since - from + Bends) / Bends, (to + Straightens - since) / Straightens), 0, 1));
            var way = skin - hand;
            if (way.Length() < Farthest) place += way * weight;
        }
        place = BeforeWall(place, since >= from && since <= to);
        if (place.Same(hand)) return;

        body.SetIkPosition(goal, place);
        body.SetIkPositionWeight(goal, 1);
    }

    /// <summary>Where a wrist is whose fist touches the nearest part of the victim.</summary>
    Vector3? Place(Vector3 hand)
    {
        if (victim is not { IsDestroyed: false }) return null;

        var from = Transform.Position + Transform.Up * 1.35f;
        Vector3 best = default;
        float least = float.PositiveInfinity;
        foreach (var part in parts)
            if (victim.SceneObject.Get<Animator>()?.GetBone(part) is { } bone && Vector3.Distance(bone.Position, hand) is var far && far < least)
                (best, least) = (bone.Position, far);
        if (float.IsInfinity(least)) return null;

        bool covered = victim.SceneObject.Get<health>() is { blockDamageActive: true };
        return best - (best - from).Normalized * (Skin + Knuckles + (covered ? Arms : 0));
    }

    Vector3 BeforeWall(Vector3 hand, bool hurts)
    {
        var shoulder = Transform.Position + Transform.Up * 1.35f;
        var way = hand - shoulder;
        float length = way.Length();
        // dummies have no skin to bend to, but stop a fist like a wall
        bool stuffed = victim is { IsDestroyed: false } && victim.SceneObject.Get<Animator>() is null;
        int stops = GameLayers.Ground | (stuffed ? 1 << victim.SceneObject.Layer : 0);
        if (!Physics.Ray(shoulder, way, out var wall, length + Knuckles, stops, triggers: false) || wall.SceneObject == SceneObject) return hand;

        if (hurts && stopped != blow && Layers.Has(GameLayers.Ground, wall.SceneObject.Layer)) Strike(wall);
        return shoulder + way / length * MathF.Max(wall.Distance - Knuckles, .1f);
    }

    /// <summary>What he strikes in vain is seen and heard.</summary>
    void Strike(Hit wall)
    {
        stopped = blow;
        var stuff = wall.Collider.Get<decalTypeInformation>() is { } known ? (Stuffing)known.impactDecalIndex : Stuffing.Concrete;
        Effects.Show(ImpactSurfaces.ParticlesOf(stuff), wall.Point, wall.Normal);
        if (fists.surfaceInfoOnMeleeAttackList.Find(surface => surface.surfaceName == stuff.ToString())?.NextSound() is { } sound)
            AudioPlayer.PlayOneShot(sound, SceneObject);
        Stillness.Hold(SceneObject, Stillness.Light);
    }

    /// <summary>An edge or a point goes as deep as the middle of whom it hits, not out behind him.</summary>
    void KeepOutside(hitCombat edge, float from)
    {
        if (victim is not { IsDestroyed: false } || Time.Now < begun + from - Bends) return;

        var way = (victim.Position - Transform.Position).OnPlane(Transform.Up);
        float deep = Vector3.Dot(edge.Transform.Position - Transform.Position, way.Normalized) + HalfAlong(edge, way.Normalized) - way.Length();
        if (deep <= 0) return;

        deep = MathF.Min(deep, Farthest);

        body.SetIkPosition(LimbGoal.RightHand, body.GetIkPosition(LimbGoal.RightHand) - way.Normalized * deep);
        body.SetIkPositionWeight(LimbGoal.RightHand, 1);
    }

    /// <summary>Metres from the middle of an edge to its farthest end, that way.</summary>
    static float HalfAlong(hitCombat edge, Vector3 way)
    {
        var (half, along) = (edge.mainBoxCollider?.Size / 2 ?? Vector3.Zero, edge.Transform.ToLocalDirection(way));
        return MathF.Abs(half.X * along.X) + MathF.Abs(half.Y * along.Y) + MathF.Abs(half.Z * along.Z);
    }
}

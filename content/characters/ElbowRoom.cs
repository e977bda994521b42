namespace HollowHunt;

/// <summary>Keeps fighters an arm's length apart, so that a blow ends at the skin and not behind a back.</summary>
public class ElbowRoom : Behaviour
{
    /// <summary>Metres round his middle; twice that lies between two who fight.</summary>
    const float Radius = .46f;

    static readonly PhysicsMaterial glides = new() { Friction = 0, FrictionCombine = Combine.Minimum };

    public CapsuleCollider room;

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

    protected override void OnFrame()
    {
        // whoever only stands there to be struck needs it as well
        bool fights = who is { isDead: false, driving: false }
            && (fists is { currentPlayerMode: true } || blades is { carryingObject: true } || fists == null && blades == null);
        if (room.Enabled != fights) room.Enabled = fights;
    }
}

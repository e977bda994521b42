/*
 * Measures what the minds of a hundred hunters cost, first while the player is out of their reach
 * and then while all of them hunt him. Measure builds factions, ground, player and hunters in the
 * current scene, and destroys all its roots at the end. The cost of a mind comes from MindTime,
 * which compares a frame with the minds enabled to one without them, so the list of hunters must
 * hold each one that AddHunter made.
 */
namespace HollowHunt.Bench;

class Minds : Room
{
    const int Hunters = 100;

    readonly List<findObjectivesSystem> hunters = [];

    public override void Measure()
    {
        Scenes.Current.Add(new("Factions") { new factionSystem { factionList = [new() { Name = "Player" }, new() { Name = "Monsters" }] } });
        Scenes.Current.Add(new("Ground") { Parts = [new NavSurface(), new BoxCollider { Center = new(0, -.5f, 0), Size = new(100, 1, 100) }] });
        SceneObject player = new("Player")
        {
            Position = new(0, 0, 30),
            Parts = [new Body { IsKinematic = true }, new CapsuleCollider { Center = new(0, 1, 0), Height = 2 }, new health(), new playerController(),
                new characterFactionManager { factionName = "Player" }],
        };
        Scenes.Current.Add(player);
        // Ten in a row, 3 m apart, from -15 to 12 on both axes: number 37 stands at x = 6, z = -6.
        // The front row is 18 m from the player, beyond the trigger radius of 10.
        for (int i = 0; i < Hunters; i++) hunters.Add(AddHunter(new(i % 10 * 3 - 15, 0, i / 10 * 3 - 15)));

        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        Measure("the mind of one hunter that has seen nobody", .01, "ms", MindTime);
        player.Transform.Position = new(0, 0, 17);
        // The farthest hunter, at (-15, -15), is now about 35 m from the player, so a radius of 50
        // reaches him from everywhere in the grid.
        foreach (var hunter in hunters) hunter.fovTrigger.Radius = 50;
        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        // If one didn't hunt, the next figure would mix in idle minds and look too good.
        if (!hunters.TrueForAll(h => h.isOnSpotted())) throw new InvalidOperationException("Somebody doesn't hunt");
        Measure("the mind of one hunter that hunts", .02, "ms", MindTime);
        Measure("what a frame of all allocates", 0, "bytes", () => Bytes(() => GameLoop.Frame(1 / 60f)));
        // Copied first, because destroying a root changes the list that is being walked.
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }

    /// <summary>A frame with all minds, less the same one without them, shared among all.</summary>
    double MindTime()
    {
        double with = Milliseconds(() => GameLoop.Frame(1 / 60f));
        foreach (var hunter in hunters) hunter.Enabled = false;
        double without = Milliseconds(() => GameLoop.Frame(1 / 60f));
        foreach (var hunter in hunters) hunter.Enabled = true;
        // With 3 ms against 1 ms, one mind takes .02 ms. Bodies, agents and controllers run in
        // both frames and so cancel out.
        return (with - without) / Hunters;
    }

    static findObjectivesSystem AddHunter(Vector3 position)
    {
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0) };
        SphereCollider ball = new() { Radius = 10, IsTrigger = true };
        playerController controller = new() { usedByAI = true, playerOnGround = true };
        NavAgent agent = new();
        // The mind refers to the same eyes, ball, controller and agent that become parts of the
        // hunter below.
        findObjectivesSystem mind = new()
        {
            rayCastPosition = eyes.Transform, fovTrigger = ball, layerToCheckTargets = Layers.Everything, layerMask = 1, layerToCheckRaycastToViewTarget = 1,
            extraFieldOfViewRadiusOnSpot = 5, attackType = findObjectivesSystem.AIAttackType.closeCombat, followPartnerOnTrigger = false, visionRange = 360,
        };
        SceneObject hunter = new("Hunter")
        {
            Position = position, Layer = 1,
            Parts =
            [
                eyes, new Body { IsKinematic = true }, new CapsuleCollider { Center = new(0, 1, 0), Height = 2 }, ball, controller, agent,
                new AINavMesh { agent = agent, playerControllerManager = controller }, new characterFactionManager { factionName = "Monsters" }, mind,
            ],
        };
        Scenes.Current.Add(hunter);
        return mind;
    }
}

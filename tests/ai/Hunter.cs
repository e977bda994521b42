/*
 * Builds characters, factions and ground by hand, without the monster templates, for tests that
 * need to set single switches of the AI. Add makes a hunter from a Walker and wires its senses,
 * health and eyes together, and AddPerson makes someone it can find. What AddFactions lists
 * matches the default faction names of both, so hunter and person know each other. All but Wall
 * put what they make into the current scene before they return.
 */
namespace HollowHunt.Tests;

/// <summary>A hunter with eyes, ears and legs on open ground, and people for it to find.</summary>
static class Hunter
{
    /// <summary>
    /// The components in others go onto the same body as the mind, which a patrol system needs. The
    /// change callback can override every setting made here.
    /// </summary>
    public static findObjectivesSystem Add(Vector3 position, string faction = "Enemy Soldiers", Action<findObjectivesSystem> change = null,
        params Component[] others)
    {
        SphereCollider ball = new() { Radius = 10, IsTrigger = true };
        findObjectivesSystem mind = new()
        {
            fovTrigger = ball, layerToCheckTargets = Layers.Everything, layerMask = Layers.Everything, layerToCheckRaycastToViewTarget = Layers.Everything,
            layerToCheckNoises = Layers.Everything, layerMaskToRaycastToWander = Layers.Everything, extraFieldOfViewRadiusOnSpot = 5, timeToCheckSuspect = 1,
            attackType = findObjectivesSystem.AIAttackType.closeCombat, followPartnerOnTrigger = false,
        };
        var body = Walker.Make(position, [mind, ball, new health(), new characterFactionManager { factionName = faction }, .. others]);
        // The eyes are a child at 1.6 above the feet, so sight starts from there and turns with
        // the body.
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0) };
        body.Add(eyes);
        mind.rayCastPosition = eyes.Transform;
        var controller = body.Get<playerController>();
        controller.playerOnGround = true;
        (controller.healthManager, controller.mainCollider) = (body.Get<health>(), body.Get<CapsuleCollider>());
        body.Get<AINavMesh>().minDistanceToObjects = .5f;
        // Runs before the body enters the scene, so that the components start with the changed
        // values.
        change?.Invoke(mind);
        Scenes.Current.Add(body);
        return mind;
    }

    /// <summary>
    /// The capsule is centred at half its height, .9 of 1.8, so the given position is that of the
    /// feet.
    /// </summary>
    public static SceneObject AddPerson(Vector3 position, string faction = "Player", string name = "Player")
    {
        SceneObject person = new(name)
        {
            Position = position,
            Parts = [new Body { IsKinematic = true }, new CapsuleCollider { Center = new(0, .9f, 0), Height = 1.8f, Radius = .35f }, new playerController(),
                new health(), new characterFactionManager { factionName = faction }],
        };
        person.Get<playerController>().healthManager = person.Get<health>();
        Scenes.Current.Add(person);
        return person;
    }

    /// <summary>
    /// Only the view that the soldiers have of the player can be chosen; his view of them stays
    /// hostile. The soldiers are at index 1, which tests pass to changeFactionRelation.
    /// </summary>
    public static factionSystem AddFactions(factionSystem.relationType toPlayer = factionSystem.relationType.enemy)
    {
        factionSystem factions = new()
        {
            factionList =
            [
                new() { Name = "Player", relationWithFactions = [new() { factionName = "Enemy Soldiers", relation = factionSystem.relationType.enemy }] },
                new() { Name = "Enemy Soldiers", relationWithFactions = [new() { factionName = "Player", relation = toPlayer }] },
            ],
        };
        Scenes.Current.Add(new("Factions") { factions });
        return factions;
    }

    /// <summary>
    /// The walls become children of the object with the NavSurface. The block is 1 high around y =
    /// -.5, so its top is at y = 0.
    /// </summary>
    public static SceneObject AddGround(params SceneObject[] walls)
    {
        SceneObject ground = new("Ground") { new NavSurface() };
        ground.Add(AddBlock(new(0, -.5f, 0), new(60, 1, 60)));
        foreach (var wall in walls) ground.Add(wall);
        Scenes.Current.Add(ground);
        return ground;

        static SceneObject AddBlock(Vector3 middle, Vector3 size) => Wall(middle, size);
    }

    /// <summary>
    /// The position is the centre of the box, so a wall that stands on the ground needs half its
    /// height as Y: 2 for a height of 4.
    /// </summary>
    public static SceneObject Wall(Vector3 middle, Vector3 size) => new("Wall") { Position = middle, Parts = [new BoxCollider { Size = size }] };
}

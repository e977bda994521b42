namespace HollowHunt;

/// <summary>Somebody new for a scene.</summary>
/// <param name="Whole">With whatever belongs to him: this goes into the scene.</param>
/// <param name="Who">He himself.</param>
public readonly record struct Made(SceneObject Whole, SceneObject Who)
{
    public static implicit operator SceneObject(Made made) => made.Whole;
}

/// <summary>One of those that hunt, on the same parts as the player; what it wants is told to its controller's Move.</summary>
public static class AiTemplate
{
    /// <summary>No body is higher than the ground that is free to walk on; the tall stoop where they have to.</summary>
    const float TallestBody = 1.75f;

    /// <summary>Metres a second at which it leaves the ground.</summary>
    const float OverRailing = 5.3f;

    /// <summary>A new hunter for a scene.</summary>
    public static Made Make(Creature creature)
    {
        playerController controller = new() { usedByAI = true };
        var character = CharacterTemplate.Make(creature.Name, creature, controller);
        character.Tag = "enemy";
        controller.capsule.Height = MathF.Min(controller.capsule.Height, TallestBody);
        controller.capsule.Center = new(0, controller.capsule.Height / 2, 0);
        // giants take their time, and short legs are quick, so that each is as fast as its movements say
        controller.animSpeedMultiplier = 1 / creature.Skeleton.Stride;
        float height = creature.Skeleton.Tip(Bone.Head).Y;
        float load = creature.Skeleton.Position(Bone.UpperChest).Y + creature.Load.Y;
        character.Add(new Stooping { height = MathF.Max(height, load), ahead = MathF.Max(0, creature.Load.Z) });
        character.Get<Animator>().Load = creature.Load;

        NavAgent agent = new() { Speed = 1, AreaMask = WaysOnFoot.Walked };
        Striding legs = new()
        {
            agent = agent, minDistanceToEnemy = .2f, minDistanceToObjects = .6f, maxDistanceToRecalculatePath = .2f,
            // down from somewhere, over no more than a railing
            regularJumpPower = OverRailing, jumpMultiplierPercentage = 0,
        };
        AIPatrolSystem patrol = new() { mainAINavmesh = legs, patrolSpeed = .5f };
        foreach (Component part in (Component[])[agent, legs, patrol, new Leaping { legs = legs }]) character.Add(part);

        var mind = Senses.Give(character, height, creature);
        legs.rayCastPosition = mind.rayCastPosition;
        legs.eventToPauseAI.Add(mind.pauseAction, true);
        legs.eventToResumeAI.Add(mind.pauseAction, false);
        var life = character.Get<health>();
        life.useEventOnDamageWithAttacker = true;
        life.eventOnDamageWithAttacker.Add(mind.checkShootOrigin);
        Fall(character, legs);
        character.Get<playerComponentsManager>().Introduce(character);
        return new(new($"{creature.Name}'s parts") { new addPatrolSystemToAI(), character }, character);
    }

    /// <summary>It plans nothing while it lies.</summary>
    static void Fall(SceneObject character, AINavMesh legs)
    {
        var (life, body) = (character.Get<health>(), character.Get<ragdollActivator>());
        body.timeToGetUp = 2.4f;
        life.deadFuncionCall.Add(legs.setAIStateToDead);
        life.resurrectFunctionCall.Add(legs.setAIStateToAlive);
        life.eventToResurrectAfterDelay.Add(body.setcheckToGetUpState);
        body.eventOnEnterRagdoll.Add(legs.pauseAI, true);
        body.eventOnExitRagdoll.Add(legs.pauseAI, false);
    }
}

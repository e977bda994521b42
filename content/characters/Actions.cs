using static Qorvel.damageHitReactionSystem;

namespace HollowHunt;

/// <summary>What characters do by name: they flinch and stagger when they are hurt, and greet, strike and kill when they hunt.</summary>
public static class Actions
{
    public const string Greet = "Greet", Strike = "Strike", Kill = "Kill";

    const string All = "Actions";

    /// <summary>Damage from which on a hit is felt, and from which on it brings everything to a halt.</summary>
    const float Felt = 1, Hard = 30;

    /// <summary>After the character's other parts, which its action player asks for.</summary>
    public static void Give(SceneObject character, Creature who)
    {
        playerActionSystem player = new() { customActionStateCategoryInfoList = [new() { Name = "Others" }] };
        character.Add(player);
        character.Add(new SceneObject(All));
        Add(character, "Flinch", .5f, onTheWay: true);
        Add(character, "Flinch Forward", .5f, onTheWay: true);
        Add(character, "Stagger", .55f);
        Add(character, "Stagger Forward", .6f);
        Add(character, Greet, who.Greet.Length * .92f);
        Add(character, Strike, who.Attack.Length * .85f, onTheWay: true);
        var kill = Add(character, Kill, Rhythm.Length);
        // it holds what it has until somebody takes it away
        (kill.resumePlayerAfterAction, kill.stayInState) = (false, true);
        (kill.checkIfPlayerOnGround, kill.pauseActivationOfOtherCustomActions) = (false, true);
        // the view is cut to it
        kill.useCrossFadeAnimation = false;

        damageHitReactionSystem reactions = new() { hitReactionActive = true };
        foreach (var (name, least) in new[] { ("Flinch", Felt), ("Stagger", Hard) })
        {
            reactions.hitReactionInfoList.Add(Reaction(name, least, hitDamageDirection.anyDirection));
            // a little more, so that from behind it goes before the other
            reactions.hitReactionInfoList.Add(Reaction(name + " Forward", least + .01f, hitDamageDirection.backward));
        }

        // blows ask for an answer by its number, also of those who have learnt none
        for (int i = 0; i < Fighting.Answers.Length; i++)
            reactions.hitReactionInfoList.Add(new()
            {
                Name = $"Answer {i}", damageReactionID = i, reactionCategory = Fighting.ByNumber, playHitAction = true,
                hitActionName = Fighting.Fells(Fighting.Answers[i]) ? "Stagger" : "Flinch", minWaitTimeToPlayHitReactionAgain = .3f,
            });

        var life = character.Get<health>();
        life.useDamageHitReaction = true;
        life.deadFuncionCall.Add(player.stopAllActions);
        character.Add(reactions);
    }

    /// <summary>Teaches a character an action: it plays the state of the same name.</summary>
    /// <param name="onTheWay">A state of the layer "Meanwhile", which leaves the legs alone.</param>
    public static actionSystem.actionInfo Add(SceneObject character, string name, float seconds, bool onTheWay = false)
    {
        actionSystem.actionInfo info = new()
        {
            Name = name, useActionName = true, actionName = name, animationDuration = seconds, useInteractionButtonToActivateAnimation = false,
            checkIfPlayerOnGround = !onTheWay, getUpIfPlayerCrouching = false, ignoreAnimationTransitionCheck = true,
            resumePlayerAfterAction = true, removeActionOnEnd = true,
            pausePlayerMovementInput = !onTheWay, setMoveNavMeshPaused = !onTheWay, setNoFrictionOnCollider = false, forceRootMotionDuringAction = !onTheWay,
            allowDownVelocityDuringAction = onTheWay, actionCanHappenOnAir = onTheWay,
            // what happens to the body is felt in the head
            disableHeadBob = false, pauseHeadBob = false, pauseHeadTrack = !onTheWay, pausePlayerCameraMouseWheel = false, pausePlayerCameraViewChange = false,
            dropGrabbedObjectsOnAction = false,
        };
        actionSystem action = new()
        {
            actionInfoList = [info], animationUsedOnUpperBody = onTheWay, canForceToPlayCustomAction = name != Greet && name != Strike,
            actionsCanBeUsedOnFirstPerson = true
        };
        character.Transform.Find(All).SceneObject.Add(new SceneObject(name) { action });
        character.Get<playerActionSystem>().customActionStateCategoryInfoList[0].actionStateInfoList.Add(new() { Name = name, mainActionSystem = action });
        return info;
    }

    /// <summary>The record of an action that a character knows.</summary>
    public static actionSystem.actionInfo Of(SceneObject character, string name) =>
        character.Get<playerActionSystem>().customActionStateCategoryInfoList[0].actionStateInfoList.Find(known => known.Name == name)
            .mainActionSystem.actionInfoList[0];

    static hitReactionInfo Reaction(string action, float leastDamage, hitDamageDirection from) => new()
    {
        Name = action, reactionCategory = "Melee", minAmountToReceiveDamage = leastDamage, damageDirection = from,
        playHitAction = true, hitActionName = action, minWaitTimeToPlayHitReactionAgain = .3f,
    };
}

/*
 * Builds a character's scene object from a creature's skeleton and states, around a controller
 * that the caller has made. Make creates the body, collider, animator and health, points the
 * controller at them, and then lets helpers such as Limbs, Feet and Actions add their own. The
 * controller's usedByAI must be set beforehand, because it decides the layer and whether BeSlowed
 * and Slumber take part. Introduce comes last, when those parts are on the object. WalkByPhysics
 * stands apart from this path, for callers that move a body without its animation.
 */
namespace HollowHunt;

/// <summary>What every character is made of, the hunted and the hunters: a body with its animation, and the parts that move it.</summary>
public static class CharacterTemplate
{
    /// <summary>The character's object with its body; other parts are added beside the controller and told to the hub.</summary>
    public static SceneObject Make(string name, Creature creature, playerController controller)
    {
        // The tip of the head bone gives the height, and the capsule's centre lies at half of it,
        // so its lower end rests at the object's origin.
        float height = creature.Skeleton.Tip(Bone.Head).Y;
        Body body = new() { Mass = 70, UseGravity = false, Smooth = true, Locks = Locks.Rotation };
        CapsuleCollider capsule = new() { Height = height, Radius = .27f, Center = new(0, height / 2, 0) };
        Animator animator = new() { Machine = creature.States, Skeleton = creature.Skeleton };
        playerInputManager input = new();
        // whoever has a long neck isn't aimed at there
        float middle = height * .72f, shoulders = creature.Skeleton.Tip(Bone.Chest).Y;
        // With the head at 1.8 and the chest's tip at 1.45, the middle is 1.296 and is taken as it
        // is. With a head at 2.4 it would be 1.728, above the shoulders, so 1.45 * .92 = 1.334 is
        // taken instead.
        SceneObject chest = new("Chest") { Position = new(0, middle < shoulders ? middle : shoulders * .92f, 0) };
        health life = new() { placeToShoot = chest.Transform };
        projectilesOnCharacterBodyManager stuck = new() { timeToRemoveProjectiles = 20 };
        SoundSource hands = new() { NearDistance = 1.5f, FarDistance = 30 };

        SceneObject character = new(name)
        {
            Layer = controller.usedByAI ? GameLayers.Hunters : GameLayers.Characters,
            Parts =
            [
                // before all others begin, it introduces them to each other
                new playerComponentsManager(),
                body, capsule, animator, controller, input, life, stuck, hands, chest, new Skin { Creature = creature },
            ],
        };

        controller.playerTransform = character.Transform;
        controller.mainRigidbody = body;
        controller.capsule = capsule;
        controller.mainCollider = capsule;
        (controller.animator, controller.healthManager) = (animator, life);
        // The bones have to hang below the character before fists are given to him: Fighting.Give
        // looks them up there by name.
        character.Add(creature.Skeleton.CreateBones());
        Limbs.Give(character, creature.Skeleton);
        Wounded.Give(character);
        Walk(controller);
        Jump(controller);
        Gaze.Give(character, controller);
        Feet.Give(character, controller, creature);
        Actions.Give(character, creature);
        character.Add(new Outcry { voice = creature.Voice });
        if (controller.usedByAI)
        {
            // BeSlowed looks up the ragdollActivator and doesn't make one, so whatever adds that
            // has to come before this call.
            BeSlowed(character);
            Slumber.Give(character);
        }
        character.Get<playerComponentsManager>().Introduce(character);
        return character;
    }

    /// <summary>Somebody who can't stir until he is let go; see <see cref="characterPropertiesSystem"/>.</summary>
    public const string HeldFast = "Held Fast";

    /// <summary>By whoever dodges its blow at the last moment, by frost, and by what takes his weight.</summary>
    static void BeSlowed(SceneObject character)
    {
        characterSlowDownVelocity slow = new() { stateAffectedName = "Character Slow Down Velocity" };
        slowObject frozen = new() { stateAffectedName = "Character Freeze Velocity", customSlowObjectsColor = new(.4f, .7f, 1.7f) };
        removeGravityFromCharacterSystem adrift = new()
        {
            removeGravityDuration = 3.5f, extraGravityForce = 1.1f, extraTorqueForce = 60, pauseExtraForceAfterDelay = true, pauseExtraForceDelay = 1.2f,
            pauseExtraForceSpeed = .02f, mainRagdollActivator = character.Get<ragdollActivator>(),
        };
        freezeCharacterState held = new() { stateAffectedName = HeldFast, mainPlayerController = character.Get<playerController>() };
        foreach (var part in (Component[])[slow, frozen, held, adrift]) character.Add(part);
        // Only the three parts with a state name are listed here. The one that takes the weight
        // away is reached through the remote event below, by its name.
        character.Add(new characterPropertiesSystem { characterStateAffectedInfoList = [slow, frozen, held] });
        (character.Get<remoteEventSystem>() ?? character.Add<remoteEventSystem>()).eventInfoList.Add(new()
        {
            Name = "Remove Gravity From Character", eventToActive = new() { adrift.activateRemoveGravity }
        });
    }

    static void Walk(playerController who)
    {
        who.layer = GameLayers.Ground;
        who.holdJumpSlowDownFallEnabled = false;
        who.checkForStairAdherenceSystem = true;
        who.rayDistance = 1.08f;
        who.useSphereRaycastForGroundDetection = true;
        // A little less than the capsule's radius of .27, so the sphere stays within the body's
        // own width.
        who.sphereCastRadius = .25f;
        who.useMaxWalkSurfaceAngle = true;
        who.maxWalkSurfaceAngle = 48;
        // Both materials are shared by all characters made here, so changing one at run time
        // changes it for everybody.
        who.zeroFrictionMaterial = glides;
        who.highFrictionMaterial = holds;
        who.currentAirID = -1;
        who.tankModeRotationSpeed = .4f;
    }

    /// <summary>How he goes where his body isn't animated: as a picture, or through eyes that aren't his own.</summary>
    internal static void WalkByPhysics(playerController who)
    {
        who.noAnimatorSpeed = 4.6f;
        who.maxVelocityChange = 1.2f;
        who.noAnimatorCanRun = who.noAnimatorCanRunBackwards = true;
        who.noAnimatorWalkMovementSpeed = .34f;
        who.noAnimatorWalkBackwardMovementSpeed = .34f;
        who.noAnimatorStrafeMovementSpeed = who.noAnimatorStrafeBackwardMovementSpeed = .34f;
        (who.noAnimatorRunMovementSpeed, who.noAnimatorRunBackwardMovementSpeed) = (1, 1);
        who.noAnimatorCrouchMovementSpeed = who.noAnimatorCrouchBackwardMovementSpeed = .25f;
        who.noAnimatorRunCrouchMovementSpeed = who.noAnimatorRunCrouchBackwardMovementSpeed = .4f;
    }

    static void Jump(playerController who)
    {
        who.enabledRegularJump = true;
        // Both jumps have the same power; a sprinting one differs by its speed in the air, 6.6
        // against 4.
        who.jumpPower = who.sprintJumpPower = 4.6f;
        who.gravityMultiplier = 1;
        (who.airSpeed, who.airControl) = (4, 2);
        (who.sprintAirSpeed, who.sprintAirControl) = (6.6f, 2);
    }

    /// <summary>
    /// The way of combining settles it whatever the ground is like: on ground with friction .4, the
    /// first gives 0 and the second gives 1.
    /// </summary>
    static readonly PhysicsMaterial glides = new() { Friction = 0, FrictionCombine = Combine.Minimum },
        holds = new() { Friction = 1, FrictionCombine = Combine.Maximum };
}

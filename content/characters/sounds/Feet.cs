/*
 * Hangs a small trigger sphere with its own sound source on each toe bone, and gives the character
 * a footStepManager that knows the sounds of each ground and the volume and noise of each gait.
 * Give builds the tables of grounds and gaits first, then both feet, and adds the manager last. A
 * gait with noise 0, such as walking, has its noise switched off altogether. Noise on steps is
 * also off for whoever is used by the AI, though the gaits are the same.
 */
namespace HollowHunt;

/// <summary>Feet that are heard: by the player, and by those who hunt him.</summary>
public static class Feet
{
    /// <summary>Metres to which the best ears hear somebody run.</summary>
    const float Loud = 22;

    // feet meet nothing but the ground
    static Feet()
    {
        // Runs once, before the first call of Give, and holds for the physics of the whole game:
        // of the 32 layers, those outside the Ground mask are ignored by feet.
        for (int layer = 0; layer < 32; layer++) Physics.IgnoreLayers(GameLayers.Feet, layer, !Layers.Has(GameLayers.Ground, layer));
    }

    /// <summary>A monster's are heavy, and heard from far away.</summary>
    public static void Give(SceneObject character, playerController controller, Creature creature)
    {
        var skeleton = creature.Skeleton;
        // Both must hold: a creature that the AI doesn't use treads lightly whatever its shape.
        // This picks the volumes, the step sounds and the reach of the source.
        bool heavy = controller.usedByAI && !creature.IsPerson;
        // whoever walks behind a wall is heard
        character.Get<Animator>().WhenUnseen = AnimatorCulling.Nothing;
        var hips = character.Transform.FindBelow(Skeleton.NameOf(Bone.Hips));
        // whoever walks by himself is no reason for monsters to come and look
        footStepManager steps = new()
        {
            layer = GameLayers.Ground, soundsEnabled = creature.Beast == null,
            noiseDetectionLayer = 1 << GameLayers.Hunters, useNoiseOnStepsEnabled = !controller.usedByAI,
            footSteps = [.. Enum.GetValues<Ground>().Select(ground => Surface(ground, heavy, creature.IsBarefoot))],
            useFootPrints = creature.Beast == null, useFootPrintsFromStates = true, maxFootPrintDistance = .4f, vanishFootPrints = true,
            useFootParticles = true, useFootParticlesFromStates = true,
            useFootStepStateList = true, currentFootStepStateName = "Walking",
            footStepStateList =
            [
                heavy ? State("Walking", .75f, 1) : State("Walking", .35f, .5f),
                heavy ? State("Running", .75f, 1, noise: Loud) : State("Running", .5f, .68f, noise: Loud), State("Crouching", .08f, .14f),
                State("Run Crouching", .2f, .3f, noise: 3),
                State("Jumping", .4f, .6f, noise: 4), State("Air Landing", .9f, 1.1f, noise: Loud),
            ],
        };
        (steps.leftFoot, steps.leftFootStep, steps.leftFootCollider) = Foot(Bone.LeftToes, footStep.footType.left);
        (steps.rightFoot, steps.rightFootStep, steps.rightFootCollider) = Foot(Bone.RightToes, footStep.footType.right);
        // Added only now that both feet are entered, so that the manager is never on the character
        // without them.
        character.Add(steps);

        (SceneObject, footStep, Collider) Foot(Bone toes, footStep.footType side)
        {
            // The sphere sits on the toe bone, so its radius is the height of that bone plus 4 mm:
            // toes at 0.05 give 0.054, which just dips into flat ground. Without the surplus a
            // planted foot might not touch it.
            SphereCollider sole = new() { Radius = skeleton.Position(toes).Y + .004f, IsTrigger = true };
            SoundSource source = heavy ? new() { NearDistance = 4, FarDistance = 34, Group = SoundGroup.Danger } : new() { NearDistance = 2, FarDistance = 20 };
            footStep step = new()
            {
                layer = GameLayers.Ground, footSide = side, audioSource = source, waitTimeBetweenWalkSteps = .2f, waitTimeBetwennRunSteps = .15f
            };
            // Kinematic, so that the foot follows the bone and isn't moved by forces.
            SceneObject foot = new("Step") { Layer = GameLayers.Feet, Parts = [new Body { IsKinematic = true }, sole, source, step] };
            // Tread.Give finds the feet by their footStep below the character, so it has to be
            // called after this.
            hips.FindBelow(Skeleton.NameOf(toes)).SceneObject.Add(foot);
            return (foot, step, sole);
        }
    }

    static footStepManager.footStepsLayer Surface(Ground ground, bool heavy, bool barefoot)
    {
        var prints = barefoot ? Footprints.OfBareFeet : Footprints.OfShoes;
        // Prints are left in snow alone. Grounds other than snow are given the water particles
        // too, but useFootParticles keeps them off everywhere except on water.
        return new()
        {
            Name = ground.ToString(), poolSounds = Steps.All(ground, heavy), randomPool = true,
            useFootPrints = ground == Ground.Snow, leftFootPrint = prints[0], rightFootPrint = prints[1],
            useFootParticles = ground is Ground.Snow or Ground.Water, footParticles = ground == Ground.Snow ? Effects.StepInSnow : Effects.StepInWater,
        };
    }

    /// <param name="noise">Metres to which monsters hear it.</param>
    static footStepManager.footStepState State(string name, float quietest, float loudest, float noise = 0) =>
        new()
        {
            Name = name, feetVolumeRange = new(quietest, loudest), useNoise = noise > 0, useNoiseDetection = noise > 0, noiseRadius = noise,
            noiseExpandSpeed = NoiseRings.SpeedTo(noise)
        };
}

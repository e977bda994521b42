namespace HollowHunt;

/// <summary>What characters look at: hunters at the hunted, the hunted at what the camera shows.</summary>
public static class Gaze
{
    /// <summary>Gives a character a head that turns, feet that find the ground, and the part that places its limbs.</summary>
    public static headTrack Give(SceneObject character, playerController controller)
    {
        var animator = controller.animator;
        IKSystem limbs = new() { animator = animator, IKSpeed = 8 };
        headTrack head = new() { animator = animator, obstacleLayer = GameLayers.Ground, rotationSpeed = 5, bodyWeight = .25f };
        limbs.headTrackIKComponent = head;
        IKFootSystem feet = new() { mainAnimator = animator, layerMask = GameLayers.Ground, hipsMovementSpeed = 6 };
        limbs.IKFootSystemComponent = feet;
        character.Add(limbs);
        character.Add(head);
        character.Add(feet);
        return head;
    }

    /// <summary>Gives a character a spine that bends to what it aims at.</summary>
    /// <param name="view">Pitches with the view, and weapons with it.</param>
    public static upperBodyRotationSystem Bend(SceneObject character, Transform aim, Transform view)
    {
        // what is aimed at has the name of a bone, too
        var backbone = character.Transform.FindBelow(Skeleton.NameOf(Bone.Spine));
        upperBodyRotationSystem spine = new()
        {
            objectToFollow = aim, weaponRotationPointToFollow = view, chestUpVector = Vector3.Up,
            spineTransform = backbone, chestTransform = backbone.FindBelow(Skeleton.NameOf(Bone.Chest)),
        };
        character.Add(spine);
        return spine;
    }

    /// <summary>Has the hunters look at a character that they can see from so many metres.</summary>
    public static void Draw(SceneObject character, float height, float from = 9) => character.Add(new SceneObject("Face")
    {
        Layer = GameLayers.Lures,
        Position = new(0, height * .93f, 0),
        Parts =
        [
            new SphereCollider { IsTrigger = true, Radius = from },
            new headTrackTarget
            {
                tagsToLocate = [Passers.Hunter, Passers.Wanderer], minDistanceToLook = from,
                visibilityTypes = headTrackTarget.targetVisibilityTypes.Raycast
            },
        ],
    });

    /// <summary>
    /// Turns the head to where the camera looks. Who is seen from the front looks at it instead, and over his shoulder while he runs towards it.
    /// </summary>
    public static void Follow(headTrack head, playerCamera rig)
    {
        SceneObject ahead = new("Ahead") { Position = new(0, 0, 20) };
        rig.mainCameraTransform.SceneObject.Add(ahead);
        (head.lookInCameraDirection, head.cameraTargetToLook) = (true, ahead.Transform);
        (head.cameraBodyWeight, head.cameraRangeAngleY) = (.15f, new(-100, 100));

        SceneObject there = new("There") { Position = new(0, 0, 20) }, neck = new("Neck") { Position = new(0, 1.6f, 0) };
        neck.Add(there);
        head.SceneObject.Add(neck);
        head.lookInOppositeDirectionOutOfRange = true;
        head.oppositeCameraTargetToLook = there.Transform;
        head.oppositeCameraTargetToLookParent = neck.Transform;
        head.oppositeCameraParentRotationSpeed = 6;
        (head.lookBehindIfMoving, head.lookBehindRotationSpeed) = (true, 5);
    }
}

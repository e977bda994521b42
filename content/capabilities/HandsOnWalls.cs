/*
 * Gives a character hands that feel for built surfaces with a fan of short rays from each
 * shoulder. Give makes one handsOnSurfaceIKSystem with a left and a right entry from Hand, which
 * hangs the marks it needs on the character, and then passes the system to the character's IK
 * system. The corner sets a walker between a wall and a rail and equips him through the same Give,
 * so a change to the settings shows there too.
 */
namespace HollowHunt;

/// <summary>Hands that touch walls and rails in passing.</summary>
sealed class HandsOnWalls : Capability
{
    static readonly Material
        plaster = new() { Surface = SurfaceKind.Concrete, Color = new(.72f, .56f, .42f), Size = 2, Wear = .5f },
        cap = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .24f, .15f) };

    public override string Name => "Hands on walls";
    public override string Hint => "Walk close along the wall or the rail";

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var controller = character.mainPlayerController;
        handsOnSurfaceIKSystem hands = new()
        {
            animator = controller.animator, layerToAdjustHandsToSurfaces = GameLayers.Built,
            waitTimeAfterGroundToCheckSurface = .6f, waitTimeAfterCrouchToCheckSurface = .6f, movementSpeedLerpSpeed = 4,
            handsToSurfaceInfoList = [Hand(controller, -1), Hand(controller, 1)],
        };
        character.SceneObject.Add(hands);
        // The IK system has to be there before Give is called, since it is handed the new
        // component here.
        character.mainIKSystem.handsOnSurfaceIKComponent = hands;
    }

    /// <param name="side">-1 is the left one.</param>
    static handsOnSurfaceIKSystem.handsToSurfaceInfo Hand(playerController who, int side)
    {
        bool isRight = side > 0;
        var body = who.animator.Skeleton;
        // The shoulder's place is read from the skeleton once; the mark then goes along with the
        // character and not with the swinging arm.
        var shoulder = body.Position(isRight ? Bone.RightUpperArm : Bone.LeftUpperArm);
        SceneObject middle = Mark(isRight ? "Right Hand's Reach" : "Left Hand's Reach", shoulder, default);
        who.SceneObject.Add(middle);

        return new()
        {
            Name = isRight ? "Right" : "Left", isRightHand = isRight, IKGoal = isRight ? LimbGoal.RightHand : LimbGoal.LeftHand,
            IKHint = isRight ? LimbHint.RightElbow : LimbHint.LeftElbow, raycastTransform = middle.Transform,
            handSurfaceOffset = -.07f, useMinDistance = true, minDistance = .16f, movementSpeed = 8, walkingMovementSpeed = 14, rotationSpeed = 8,
            raycastTransformList = [Ray(12, 42), Ray(22, 62), Ray(16, 82), Ray(38, 70)], noSurfaceHandPosition = Below("Rest", new(side * .12f, -.5f, .08f)),
            noSurfaceElbowPosition = Below("Elbow's Rest", new(side * .2f, -.28f, -.15f)),
        };

        // The side mirrors the turn: Ray(12, 42) becomes (12, 42, 0) for the right hand and (12,
        // -42, 0) for the left. Each ray ends .58 metres from the shoulder.
        handsOnSurfaceIKSystem.multipleRayInfo Ray(float down, float aside)
        {
            SceneObject ray = Mark("Ray", default, new(down, side * aside, 0));
            middle.Add(ray);
            return new() { raycastTransform = ray.Transform, rayCastDistance = .58f };
        }

        // Places are measured from the shoulder's mark: the left hand rests at (-.12, -.5, .08),
        // half a metre below it.
        Transform Below(string name, Vector3 place)
        {
            var mark = Mark(name, place, default);
            middle.Add(mark);
            return mark.Transform;
        }
    }

    static SceneObject Mark(string name, Vector3 place, Vector3 angles) => new(name) { Position = place, Angles = angles };

    public override Corner Corner => new(9, 7, at =>
    {
        // a wall and a rail, an arm's length from where one walks between them
        at.Block(plaster, new(-2.2f, 1.05f, 3.5f), new(.3f, 2.1f, 5)).Block(cap, new(-2.2f, 2.15f, 3.5f), new(.42f, .1f, 5.1f), Ground.Wood);
        // From a walker at x = -1.5 it is .65 metres to this rail, and .55 to the face of the wall
        // at -2.05.
        at.At(-.85f, 0, 3.5f).Turned(90).Railing(Stuffs.Iron, 5, 1.1f);
        at.Block(plaster, new(2.4f, .75f, 3.5f), new(.9f, 1.5f, .9f)).Block(cap, new(2.4f, 1.54f, 3.5f), new(1, .08f, 1), Ground.Wood);

        // somebody shows how it is done
        var walker = StandIn.Make(Survivor.Creature, new(-1.5f, 0, .6f), new(0, 0, 0), new(0, 0, 6));
        Give(walker.Get<playerComponentsManager>(), walker);
        at.Put(walker);
    });
}

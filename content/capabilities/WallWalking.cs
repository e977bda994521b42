namespace HollowHunt;

/// <summary>Any wall can be the ground.</summary>
sealed class WallWalking : Capability
{
    static readonly Material
        slabs = new() { Surface = SurfaceKind.Tiles, Color = new(.74f, .72f, .66f), SecondColor = new(.45f, .5f, .5f), Size = 3, Wear = .4f }, trim = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .45f, .45f), Metal = .4f };

    public override string Name => "Walking on walls";

    public override KeyAction[] Keys => [new("Step onto the wall", KeyCode.Y) { Pressed = c => new() { c.SceneObject.Get<WallStep>().Step } }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var (body, controller) = (character.SceneObject, character.mainPlayerController);
        SceneObject middle = new("Middle") { Position = new(0, 1, 0) };
        // they feel for the wall ahead, and for what lies beyond an edge
        SceneObject ahead = new("Ahead") { Position = new(0, .35f, 0) }, beyond = new("Beyond") { Position = new(0, -.3f, .7f), Angles = new(0, 180, 0) }, feelers = new("Feelers") { ahead, beyond };
        gravitySystem gravity = new()
        {
            playerControllerManager = controller, playerCameraManager = character.mainPlayerCamera, playerCameraGameObject = controller.playerCameraGameObject,
            mainRigidbody = controller.mainRigidbody, playerCollider = controller.capsule, gravityCenter = middle.Transform, layer = GameLayers.Ground,
            gravityAdherenceRaycastParent = feelers.Transform, surfaceInFrontRaycastTransform = ahead.Transform, surfaceBelowRaycastTransform = beyond.Transform,
            surfaceInFrontRaycastDistance = .55f, surfaceBelowLedgeRaycastDistance = 1,
            circumnavigateRotationSpeed = 8, surfaceInFrontRotationSpeed = 8, belowLedgeRotationSpeed = 8,
        };
        body.Add(middle);
        body.Add(feelers);
        body.Add(gravity);
        body.Add(new WallStep());
        character.mainGravitySystem = character.mainPlayerCamera.gravityManager = gravity;
        controller.gravityManager = gravity;
    }

    public override Corner Corner => new(14, 18, at =>
    {
        // a hollow cube without a front, in which every side can be walked on
        const float size = 8, thick = .6f;
        var room = at.At(0, 0, 9);
        room.Block(slabs, new(0, size / 2, size / 2 + thick / 2), new(size + thick * 2, size, thick)).Block(slabs, new(0, size + thick / 2, 0), new(size + thick * 2, thick, size + thick));
        foreach (int side in (int[])[-1, 1])
        {
            room.Block(slabs, new(side * (size + thick) / 2, size / 2, 0), new(thick, size, size));
            // something to walk round on each wall
            room.Block(trim, new(side * (size / 2 - .3f), size * .6f, side * 1.4f), new(.6f, 1.2f, 1.2f), Ground.Metal);
            room.Box(trim, new(side * (size / 2 + thick / 2), size / 2, -size / 2 - .02f), new(thick + .04f, size, .06f));
        }
        room.Box(trim, new(0, size + thick / 2, -size / 2 - .02f), new(size + thick * 2, thick + .04f, .06f));
        room.At(0, size / 2, 0).Put(new("Glow") { new Light { Color = new(.75f, .95f, 1), Intensity = 7, Range = 12 } });
    });
}

/// <summary>Turns its character onto the wall before it, or back to where all others stand.</summary>
public class WallStep : Behaviour
{
    const float Reach = 1.3f;

    public void Step()
    {
        var gravity = Get<gravitySystem>();
        if (Physics.Ray(Transform.ToWorldPoint(new(0, 1, 0)), Transform.Forward, out var wall, Reach, GameLayers.Ground, triggers: false)) gravity.changeGravityDirectionDirectly(wall.Normal, false);
        else if (!gravity.isUsingRegularGravity()) gravity.deactivateGravityPower();
    }
}

namespace HollowHunt.Tests;

/// <summary>What stands between a player and the camera behind him, he himself included.</summary>
public class InTheWayTests : SceneTest
{
    readonly playerController who;
    readonly playerCamera view;

    public InTheWayTests()
    {
        foreach (var part in Duel.Build()) Add(part);
        Add(new("Fading") { new setTransparentSurfacesSystem { transparentShader = Shader.Stippled, useAlphaColor = false } });
        who = Scenes.Find<playerController>();
        view = who.Get<playerComponentsManager>().mainPlayerCamera;
    }

    static MeshRenderer FadingWall(float z)
    {
        Site at = new();
        var wall = at.Fading("Wall", Ground.Wood, one => one.Block(Stage.Floor, new(0, 1.2f, z), new(6, 2.4f, .14f)));
        foreach (var part in at.Finish()) Add(part);
        return wall.GetBelow<MeshRenderer>();
    }

    float Distance => Vector3.Distance(view.mainCamera.Transform.Position, view.pivotCameraTransform.Position);
    static float Left(Renderer seen) => seen.Materials[0].Shader == Shader.Stippled ? seen.Materials[0].GetFloat("_TransparentAmount") : 1;

    [Fact]
    public void A_wall_behind_his_back_fades_instead_of_pushing_the_camera_and_is_whole_again_when_he_has_left()
    {
        Run(.5f);
        float before = Distance;
        var wall = FadingWall(-1);
        Run(.5f);
        Assert.InRange(Distance, before - .1f, before + .1f);
        Assert.Equal(.2f, Left(wall), .01f);

        // whoever uses something sees the place as it is
        who.usingDevice = true;
        Run(.4f);
        Assert.Equal(1, Left(wall));
        who.usingDevice = false;
        Run(.4f);
        Assert.Equal(.2f, Left(wall), .01f);

        who.Transform.Position = new(0, 0, 5);
        Run(.4f);
        Assert.Equal(Shader.Lit, wall.Materials[0].Shader);
        Assert.Empty(setTransparentSurfacesSystem.Instance.surfaceInfoList);
    }

    [Fact]
    public void A_wall_that_two_look_through_waits_for_both_and_for_whoever_leaves_the_scene()
    {
        var wall = FadingWall(-1);
        SceneObject eye = Add(new("Eye") { Position = new(1, 1.5f, -3) }), body = Add(new("Body") { Position = new(1, 1.5f, 1) });
        var second = Add(new("Second")
        {
            new setTransparentSurfaces
            {
                layer = 1 << GameLayers.Fading, checkSurfaceActiveAtStart = true, capsuleCastRadius = .1f,
                rayOriginPositionFreeCamera = eye.Transform, rayTargetPositionFreeCamera = body.Transform,
            }
        });
        Run(.5f);
        who.Transform.Position = new(0, 0, 5);
        Run(.4f);
        Assert.Equal(.2f, Left(wall), .01f);

        second.Destroy();
        Run(.4f);
        Assert.Equal(Shader.Lit, wall.Materials[0].Shader);
    }

    [Fact]
    public void His_body_dissolves_where_a_wall_leaves_the_camera_no_room_and_never_before_his_own_eyes()
    {
        MeshRenderer hat = new() { Mesh = Stage.Block, Material = new() };
        who.SceneObject.Add(new SceneObject("Hat") { hat });
        Run(.5f);
        Assert.Equal(1, Left(hat));

        Add(new("Wall") { Position = new(0, 1.5f, -.95f), Parts = [new BoxCollider { Size = new(6, 3, .2f) }] });
        Run(.7f);
        Assert.InRange(Left(hat), .2f, .85f);

        Tap(KeyCode.V);
        Run(.2f);
        Assert.True(view.fullBodyAwarenessActive);
        Assert.Equal(Shader.Lit, hat.Materials[0].Shader);

        Tap(KeyCode.V);
        who.Transform.Position = new(0, 0, 6);
        Run(1);
        Assert.Equal(Shader.Lit, hat.Materials[0].Shader);
    }

    /// <summary>In the open the camera of who aims is as near as a wall would bring any other.</summary>
    [Theory, InlineData(-5f, true), InlineData(-.6f, false)]
    public void Whoever_aims_sees_past_himself_at_a_wall_and_is_whole_in_the_open(float wall, bool isWhole)
    {
        MeshRenderer hat = new() { Mesh = Stage.Block, Material = new() };
        who.SceneObject.Add(new SceneObject("Hat") { hat });
        Add(new("Wall") { Position = new(0, 1.5f, wall), Parts = [new BoxCollider { Size = new(6, 3, .2f) }] });
        Duel.Arm(who.Get<playerComponentsManager>(), Firearms.Rifle.Thing.Name);
        Run(2);
        Play("down Mouse1\nwait 1");
        Assert.True(view.playerAiming);
        for (int shot = 0; shot < 3; shot++)
        {
            Play("key Mouse0 .05\nwait .1");
            if (isWhole) Assert.Equal(Shader.Lit, hat.Materials[0].Shader);
            else Assert.InRange(Left(hat), 0, .7f);
        }
    }
}

namespace HollowHunt.Tests;

public class MovingTests : SceneTest
{
    readonly playerController who = new();
    readonly health life = new();

    static SceneObject Block(Vector3 position, Vector3 size) => new("Block") { Position = position, Parts = [new BoxCollider { Size = size }] };

    void Start(params SceneObject[] place)
    {
        Add(new("Place") { place });
        var player = PlayerTemplate.Make(who);
        who.playerTransform.SceneObject.Add(life);
        who.healthManager = life;
        Add(player);
        Run(.5f);
        Assert.True(who.playerOnGround);
    }

    void Walk(float aside, float ahead) => who.playerInput.overrideInputValues(aside, ahead, true);

    [Theory, InlineData(true), InlineData(false)]
    public void A_gap_is_crossed_by_a_jump_alone(bool jumps)
    {
        Start(Block(new(0, -.5f, 0), new(10, 1, 10)), Block(new(0, -.5f, 11.5f), new(10, 1, 10)));
        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 4.6f);
        if (jumps) who.inputJump();
        Run(1.5f);
        Assert.Equal(jumps, who.playerOnGround && who.Transform.Position is { Y: > -.1f, Z: > 6.5f });
    }

    [Fact]
    public void Who_has_crouched_under_a_beam_stands_up_only_behind_it()
    {
        Start(Block(new(0, -.5f, 0), new(10, 1, 20)), Block(new(0, 2.2f, 2), new(10, 2, 1)));
        who.inputCrouch();
        Run(.1f);
        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 2);
        Walk(0, 0);
        who.inputCrouch();
        Assert.True(who.crouching && who.capsule.Height == who.capsuleHeightOnCrouch);

        Walk(0, 1);
        RunUntil(() => who.Transform.Position.Z > 3.5f);
        who.inputCrouch();
        Assert.True(!who.crouching && who.capsule.Height == who.originalHeight);
    }
}

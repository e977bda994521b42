namespace HollowHunt.Tests;

public class PlatformCourseTests : SceneTest
{
    [Fact]
    public void All_ways_lead_up_to_the_terrace_and_the_gate_leads_back()
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        Run(.5f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Transform;
        var (lower, upper) = (Scenes.FindAll<teleportationPlatform>().MinBy(g => g.Transform.Position.Y).Transform.Position,
            Scenes.FindAll<teleportationPlatform>().MaxBy(g => g.Transform.Position.Y).Transform.Position);

        player.Position = Scenes.Find<waypointPlatform>().Transform.Position + new Vector3(0, .2f, 0);
        RunUntil(() => player.Position.Y > upper.Y - .3f, 6);
        RunUntil(() => Scenes.Find<waypointPlatform>().currentPlatformIndex == 0, 6);

        player.Position = Scenes.Find<jumpPlatform>().Transform.Position + new Vector3(0, .4f, 0);
        Run(2.5f);
        Assert.Equal(upper.Y, player.Position.Y, .1f);

        player.Position = upper;
        Run(.3f);
        Assert.True(Vector3.Distance(lower, player.Position) < .5f);

        player.Position = Scenes.Find<fallingPlatform>().Transform.Position + new Vector3(0, .12f, 0);
        RunUntil(() => Scenes.Find<fallingPlatform>().platformFallen, 2);
    }

    [Theory]
    [InlineData("arrives")]
    [InlineData("lets go")]
    [InlineData("dies")]
    [InlineData("line breaks")]
    public void Whoever_slides_down_a_line_stands_below_as_before(string how)
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        Run(.5f);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var line = Scenes.Find<zipline>();
        who.Transform.Position = line.Transform.Position - new Vector3(0, Usable.High - .05f, 0);
        Run(.5f);
        var (parent, speed) = (who.Transform.Parent, line.speed);
        // somebody else comes near, too
        var other = Add(PlayerTemplate.Make(fromBehind: true)).GetBelow<playerController>();
        other.Transform.Position = who.Transform.Position + new Vector3(-.3f, 0, .3f);
        Run(.3f);
        var hands = who.Get<usingDevicesSystem>();
        Assert.True(hands.existInDeviceList(line.SceneObject));
        hands.useCurrentDevice(line.SceneObject);
        Run(.7f);
        Assert.Equal(line.movingTransform.Position.Y - 2.15f, who.Transform.Position.Y, .1f);
        Assert.True(Vector3.Distance(who.animator.GetBone(Bone.LeftHand).Position, line.IKZipline.IKGoals[0].position.Position) < .08f);

        other.Get<usingDevicesSystem>().useCurrentDevice(line.SceneObject);
        Assert.True(line.usingZipline && line.currentPlayer == who.SceneObject);
        if (how == "lets go") hands.useDevice();
        if (how == "dies") applyDamage.killCharacter(who.SceneObject);
        if (how == "line breaks") line.SceneObject.Destroy();
        if (how == "arrives") RunUntil(() => !line.usingZipline, 5);
        Run(1.5f);
        Assert.Equal((parent, false, how != "dies"),
            (who.Transform.Parent, who.usingDevice, who.canMove && who.playerOnGround && !who.mainCollider.IsTrigger && !who.mainRigidbody.IsKinematic));
        Assert.True(who.animator.GetBone(Bone.Hips).Position.Y < 2);
        if (how == "line breaks") return;

        RunUntil(() => Vector3.Distance(line.movingTransform.Position, line.initialPosition.Position) < .05f, 5);
        Assert.Equal(speed, line.speed);
    }
}

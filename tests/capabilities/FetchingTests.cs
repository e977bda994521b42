/*
 * Takes things from a table by key and checks two results: the hand that travels to the thing and
 * back, and the count in the bag. Both tests start with AtTable, which loads the scene and puts
 * the player within reach, then work the E key themselves and let simulated time run between press
 * and check.
 */
namespace HollowHunt.Tests;

/// <summary>Nothing flies into a bag by itself.</summary>
public class FetchingTests : SceneTest
{
    [Fact]
    public void A_hand_goes_to_what_one_takes_and_brings_it_away()
    {
        var who = AtTable();
        // Keeps the position, not the object, so that distances can still be measured once the
        // thing has been taken.
        var thing = who.Get<usingDevicesSystem>().objectToUse.GetAbove<pickUpObject>().Transform.Position;
        float rest = Nearest();

        Devices.Press(KeyCode.E);
        Run(.06f);
        Devices.Release(KeyCode.E);
        RunUntil(() => Nearest() < .3f, .25f);
        // The hand was farther off than .4 m before the press, so coming within .3 m means that it
        // has moved.
        Assert.True(rest > .4f);
        Assert.NotNull(Scenes.FindObject("Fetched"));
        Run(.7f);
        Assert.True(Nearest() > .4f && Scenes.FindObject("Fetched") == null && who.canMove);

        float Nearest() => MathF.Min(Away(Bone.LeftHand), Away(Bone.RightHand));
        float Away(Bone hand) => Vector3.Distance(who.animator.GetBone(hand).Position, thing);
    }
    [Fact]
    public void Whoever_holds_the_button_goes_on_taking()
    {
        var bag = AtTable().Get<inventoryManager>();
        int before = Held();
        Devices.Press(KeyCode.E);
        Run(.3f);
        // After .3 s of holding exactly one has come in; the repeated taking must begin later than
        // that.
        Assert.Equal(before + 1, Held());

        RunUntil(() => Held() > before + 4, 3);
        Devices.Release(KeyCode.E);
        Run(.1f);
        // Read .1 s after the release, so that a taking still under way can end before the count
        // has to stand still.
        int after = Held();
        Run(1);
        Assert.Equal(after, Held());

        // Adds up amounts, not slots: a slot that holds three counts as three.
        int Held() => bag.inventoryList.Sum(slot => slot.amount);
    }

    playerController AtTable()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var who = Scenes.Find<GuidedTour>().Get<playerController>();
        var corner = Scenes.FindAll<CornerMark>().Find(c => c.exhibit is HollowHunt.Belongings).Transform;
        // The place is given in the corner's own coordinates, so it holds wherever the yard puts
        // that corner.
        who.Transform.SetPose(corner.ToWorldPoint(new(-3.8f, 0, 3.7f)), corner.Rotation);
        who.playerCameraGameObject.Transform.SetPose(who.Transform.Position, corner.Rotation);
        Run(.4f);
        return who;
    }
}

/*
 * Loads the mill scene and takes from it the one character whose looks include a breastplate. One
 * test strikes at the chest until the piece comes off, the other kills the wearer and looks for
 * the piece as a pickup nearby.
 */
namespace HollowHunt.Tests;

public class SpoilsTests : SceneTest
{
    readonly health armed;

    public SpoilsTests()
    {
        Scenes.BuildList.Add(MillByDay.Recipe);
        Scenes.Load(MillByDay.Name);
        Run(1);
        armed = Scenes.FindAll<Spoils>().Single(one => one.looks.currentPiecesList.Contains("Breastplate")).Get<health>();
    }

    [Fact]
    public void Enough_blows_on_a_breastplate_knock_it_off_and_then_they_hurt_more()
    {
        armed.maxHealthAmount = armed.healthAmount = 400;
        var chest = armed.advancedSettings.weakSpots.Find(static spot => spot.name == Skeleton.NameOf(Bone.Chest)).spotTransform;
        // Returns the health lost to one blow of 20 at the chest, read a frame later.
        float Strike()
        {
            float before = armed.healthAmount;
            armed.Receive(new(20, Vector3.Forward, chest.Position));
            RunFrame();
            return before - armed.healthAmount;
        }

        float covered = Strike();
        Assert.Contains("Breastplate", armed.Get<Spoils>().looks.currentPiecesList);
        // With the first blow this makes four; the piece must survive one and be gone after four.
        for (int i = 0; i < 3; i++) Strike();
        Assert.DoesNotContain("Breastplate", armed.Get<Spoils>().looks.currentPiecesList);
        Assert.True(Strike() > covered * 1.2f);
    }

    [Fact]
    public void Whoever_wears_armour_is_hurt_less_and_leaves_it_to_the_winner()
    {
        float before = armed.healthAmount;
        armed.takeConstantDamage(20);
        // The breastplate turns 20 into about 15.
        Assert.Equal(15, before - armed.healthAmount, 1f);

        armed.killCharacter();
        Run(1.5f);
        Assert.DoesNotContain("Breastplate", armed.Get<Spoils>().looks.currentPiecesList);
        // Single also fails if the piece was dropped twice.
        var lies = Scenes.FindAll<pickUpObject>().Single(thing => thing.inventoryObjectManager?.inventoryObjectInfo?.Name == "Breastplate");
        Assert.InRange(Vector3.Distance(lies.Transform.Position, armed.Transform.Position), 0, 3);
    }
}

namespace HollowHunt.Tests;

public class SpoilsTests : SceneTest
{
    [Fact]
    public void Whoever_wears_armour_is_hurt_less_and_leaves_it_to_the_winner()
    {
        Scenes.BuildList.Add(MillByDay.Recipe);
        Scenes.Load(MillByDay.Name);
        Run(1);
        var armed = Scenes.FindAll<Spoils>().Single(one => one.looks.currentPiecesList.Contains("Breastplate")).Get<health>();
        float before = armed.healthAmount;
        armed.takeConstantDamage(20);
        Assert.Equal(15, before - armed.healthAmount, 1f);

        armed.killCharacter();
        Run(1.5f);
        Assert.DoesNotContain("Breastplate", armed.Get<Spoils>().looks.currentPiecesList);
        var lies = Scenes.FindAll<pickUpObject>().Single(thing => thing.inventoryObjectManager?.inventoryObjectInfo?.Name == "Breastplate");
        Assert.InRange(Vector3.Distance(lies.Transform.Position, armed.Transform.Position), 0, 3);
    }
}

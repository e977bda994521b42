namespace HollowHunt.Tests;

/// <summary>The real hunters in every place, from their first step to the last of somebody who doesn't run.</summary>
public class HuntOnMapsTests : SceneTest
{
    public static TheoryData<string> Names => GazetteerTests.Names;

    internal static List<playerController> Enter(string name)
    {
        Scenes.BuildList.Add(HuntScene.Of(GazetteerTests.Maps.First(m => m.Name == name)));
        foreach (var service in Services.All()) Add(service);
        Add(new("Game") { new GameSystem() });
        SpawnManager.Instance.monsters = [.. Catalogue.Monsters.Take(4)];
        Scenes.Load(0);
        RunFrame();
        RunFrame();
        return SpawnManager.Instance.monstersSpawned;
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Hunters_find_a_player_who_stands_still(string name)
    {
        var hunters = Enter(name);
        var starts = hunters.ConvertAll(hunter => hunter.Transform.Position);
        Scenes.Find<StartOfHunt>().Begin();
        // one may come past where it began when it ends
        var farthest = new float[hunters.Count];
        RunUntil(() =>
        {
            for (int i = 0; i < farthest.Length; i++)
                farthest[i] = MathF.Max(farthest[i], Vector3.Distance(starts[i], hunters[i].Transform.Position));
            return Qorvel_Utils.findMainPlayerOnScene().Get<playerController>().isPlayerDead();
        }, 120);
        Assert.All(hunters, (hunter, i) => Assert.True(farthest[i] > 5, $"{hunter.Name} got stuck at {hunter.Transform.Position}"));
    }

    [Fact]
    public void Whoever_is_hunted_for_the_first_time_has_a_place_to_hide_before_him()
    {
        // on the stage the only one near is beside him
        Enter("No Returns");
        RunFrame();
        var eyes = Qorvel_Utils.findMainPlayerOnScene().Get<usingDevicesSystem>().mainCamera.Transform;
        Assert.Contains(Scenes.FindAll<Hidden>(), place => Vector3.Distance(place.Before, eyes.Position) < 16
            && Vector3.Angle(eyes.Forward.WithY(0), (place.Before - eyes.Position).WithY(0)) < 40);
    }
}

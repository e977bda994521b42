namespace HollowHunt.Tests;

/// <summary>What everybody does everywhere is lost in no scene, and not on the way there.</summary>
public class EverywhereTests : SceneTest
{
    /// <summary>All hunts are made alike, so one stands for them.</summary>
    static readonly string hunt = HuntScene.NameOf(Gazetteer.Maps[0]);

    public static TheoryData<string, Past> Ways =>
    [
        .. SceneList.Played[1..^1].Select(static scene => scene.Name).Where(static name => name == hunt || !name.EndsWith(" hunt"))
            .Select(static name => (name, Past.None)),
        (hunt, Past.Hurt), (hunt, Past.Learnt), (VillageByDay.Name, Past.Learns),
    ];

    /// <summary>Those that take long are tried by the bench.</summary>
    [Theory, MemberData(nameof(Ways))]
    public void Everybody_can_do_what_he_can_elsewhere(string scene, Past past)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Everyman who = new(scene, past);
        Assert.True(who.Enter());
        Assert.Empty(Everyman.Deeds.Where(static deed => !deed.TakesLong).Select(who.Do).OfType<string>());
    }
}

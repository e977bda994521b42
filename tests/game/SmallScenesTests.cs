namespace HollowHunt.Tests;

/// <summary>The scenes in which pieces of the game can be looked at; places have tests of their own.</summary>
public class SmallScenesTests : SceneTest
{
    public static TheoryData<string> Names =>
        [.. SceneList.All.Select(scene => scene.Name).Where(name => !Gazetteer.Maps.Any(map => name.StartsWith(map.Name)))];

    /// <summary>Their pieces go on being changed long after anybody has opened them; a fault in the log fails this.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Each_can_still_be_opened_and_goes_on_without_a_fault(string name)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Assert.True(Scenes.Load(name));
        Run(1);
    }
}

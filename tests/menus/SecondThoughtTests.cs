namespace HollowHunt.Tests;

public class SecondThoughtTests : SceneTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_size_that_nobody_keeps_goes_away_by_itself(bool isKept)
    {
        Scenes.BuildList.Add(OptionsAtWork.Recipe);
        Scenes.Load(OptionsAtWork.Recipe.Name);
        Run(.5f);
        var thought = Scenes.Find<OptionsAtWork.SecondThought>();
        thought.size.Value = 1;
        Run(4);
        Assert.True(thought.time.sliderInfoList[0].sliderGameObject.Active);
        if (isKept) Play("click \"Keep this size\"");
        Run(6);
        Assert.Equal((isKept ? 1 : 0, false), (thought.size.Value, thought.time.sliderInfoList[0].sliderGameObject.Active));
    }
}

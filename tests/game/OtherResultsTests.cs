namespace HollowHunt.Tests;

public class OtherResultsTests : SceneTest
{
    static T Show<T>(T popup) where T : Popup
    {
        SceneObject body = new("Body");
        popup.body = body.Transform;
        Add(new("Screen") { popup, body });
        return popup;
    }

    [Fact]
    public void A_score_counts_up_to_its_last_digit_and_wins_three_stars()
    {
        Label text = new();
        SceneObject[] stars = [new("1"), new("2"), new("3"), new("4")];
        var popup = Show(new PopupScoreResult { txtScore = text, stars = [.. stars.Select(s => s.Transform)] });
        popup.SceneObject.Add(new SceneObject("Score") { text, stars });
        popup.Test();
        Run(1);
        popup.Show(123456789); // another one comes while the first still counts
        Run(2.6f);
        Assert.Equal("123456789", text.Text);
        Run(1.5f);
        Assert.Equal([true, true, true, false], stars.Select(s => s.Active));
        Assert.Equal(Vector3.One, stars[2].Transform.LocalScale);
    }

    [Fact]
    public void Praise_leads_to_the_result_and_game_over_begins_the_scene_anew()
    {
        HuntOnMapsTests.Enter(Waterworks.Map.Name);
        int level = GameSystem.userdata.level;
        var result = PopupManager.Instance.GetPopup<PopupWin>().SceneObject;
        Time.SetPace(this, 0);
        var praise = Show(new PopupCongratulations());
        Run(2.9f);
        Assert.False(result.Active);
        Run(.2f);
        Assert.True(result.Active);
        Time.SetPace(this, 1);
        Run(1);
        Assert.False(praise.SceneObject.Active);

        Show(new PopupGameOver()).Close();
        RunFrame();
        RunFrame();
        Assert.Equal((level + 1, false), (GameSystem.userdata.level, PopupManager.Instance.GetPopup<PopupWin>().SceneObject.Active));
    }
}

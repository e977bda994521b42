namespace HollowHunt;

/// <summary>Tells whoever comes home from a night out that he has done it, and what it was worth.</summary>
public class MorningAfter : Behaviour
{
    const float Comes = .8f, Stays = 5;

    SceneObject banner;

    public static SceneObject Make()
    {
        var banner = Banner.Make("The night is over", 140, Pieces.Words("You are home", Look.HeadingSize, Look.Titles, Look.Bone),
            Pieces.Words($"{Homecoming.Experience} experience", Look.SmallSize, Look.Texts, Look.Bone));
        return new("Morning after") { new Canvas { Order = 3 }, new MorningAfter { banner = banner }, banner };
    }

    protected override void OnStart()
    {
        if (!Homecoming.IsUnderway) return;

        Homecoming.IsUnderway = false;
        Tween.After(this, Comes, () => banner.Active = true);
        Tween.After(this, Comes + Stays, () => banner.Vanish());
    }
}

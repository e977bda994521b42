/*
 * Shows the banner that greets a player on coming home. Make builds it and hands it to a
 * MorningAfter, whose OnStart shows it for a while if Homecoming.IsUnderway is set. That flag is
 * cleared at once, so a later start shows nothing until it is set again.
 */
namespace HollowHunt;

/// <summary>Tells whoever comes home from a night out that he has done it, and what it was worth.</summary>
public class MorningAfter : Behaviour
{
    const float Comes = .8f, Stays = 5;

    SceneObject banner;

    public bool IsRead => banner.Active;

    public static SceneObject Make(SceneObject player)
    {
        var count = Pieces.Words("Night 0", Look.HeadingSize, Look.Texts, Look.Bone);
        var banner = Banner.Make("The night is over", 140, count,
            Pieces.Words($"{Homecoming.Experience} experience", Look.SmallSize, Look.Texts, Look.Bone));
        return new("Morning after") { new Canvas { Order = 3 }, new MorningAfter { banner = banner }, banner,
            new showValuesOnScreenSystem
            {
                statNameToShow = Nights.Out, showStatValueOnStart = true, valueText = count, addExtraString = true, addExtraStringAtStart = true,
                extraString = "Night ", playerGameObject = player
            }
        };
    }

    protected override void OnStart()
    {
        if (!Homecoming.IsUnderway) return;

        Homecoming.IsUnderway = false;
        // Both delays count from here: it appears at .8 and goes at 5.8, which leaves 5 to read
        // it.
        Tween.After(this, Comes, () => banner.Active = true);
        Tween.After(this, Comes + Stays, () => banner.Vanish());
    }
}

/*
 * Keeps the player still behind a dark screen with a bar until the shapes of his guns are made.
 * Make builds the screen, OnStart claims the player's controls and starts the work in the
 * background, and OnFrame counts finished pieces until it can give the controls back.
 */
namespace HollowHunt;

/// <summary>Before anybody plays, the guns are there that he needs: that takes a while on the first start, and he sees how far it is.</summary>
public class NotWithoutGuns : Behaviour
{
    public playerController who;
    public Thing[] guns;
    public Slider bar;

    public static SceneObject Make(playerComponentsManager character, Thing[] guns)
    {
        Slider bar = LifeBar.Make(Pane.At(Align.Center, 0, -40, 420, 8), out var shown);
        Label text = new() { Font = Look.Texts, Text = "Loading", Size = Look.HeadingSize, Color = Look.Bone, Align = Align.Center, TakesPointer = false };
        return new("Before the guns")
        {
            new Canvas { Order = 5 }, new NotWithoutGuns { who = character.mainPlayerController, guns = guns, bar = bar },
            new SceneObject("Dark") { Pane.Fill(), new Image { Color = Look.Soot, TakesPointer = false } },
            new SceneObject("Text") { Pane.At(Align.Center, 0, 20, 600, 60), text }, shown,
        };
    }

    protected override void OnStart()
    {
        // Ends before anything is claimed, so there is nothing to give back.
        if (IsReady)
        {
            End();
            return;
        }
        who.Claims.Take(this, Claim.Movement | Claim.Actions | Claim.Turning);
        // before all that nobody waits for
        Background.Prepare(() => Parallel.ForEach(guns, static gun => gun.Prepare()), soon: true);
    }

    protected override void OnFrame()
    {
        // Counted afresh in each frame, as the pieces are finished elsewhere: 30 of 40 fill three
        // quarters of the bar.
        int pieces = 0, made = 0;
        foreach (var gun in guns)
            foreach (var piece in gun.Model.Pieces)
            {
                pieces++;
                if (piece.IsSculpted) made++;
            }
        bar.Value = bar.Most * made / pieces;
        if (made < pieces) return;

        who.Claims.GiveBack(this);
        End();
    }

    /// <summary>
    /// Without a painter there is nothing to wait for; an empty list counts as ready too.
    /// </summary>
    bool IsReady => Drawing.Painter == null || Array.TrueForAll(guns, static gun => gun.IsSculpted);

    void End() => SceneObject.Active = false;
}

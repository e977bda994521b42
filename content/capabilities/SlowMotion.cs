using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Time goes at a quarter of its pace: best just after a barrel has caught fire.</summary>
sealed class SlowMotion : Capability
{
    const string Action = "Slow motion";

    public override string Name => "Time";

    public override KeyAction[] Keys =>
    [
        new(Action, KeyCode.T, joystickButtons.A)
        {
            OnPad = While.WithBumper, During = While.Anywhere | While.Anything & ~While.Cut,
            Pressed = c => new() { c.SceneObject.Get<timeBullet>().inputActivateBulletTime, c.SceneObject.Get<OwnHands>().TurnTime }
        }
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var time = Time(character);
        SceneObject sign = new("Sign") { Pane.At(Align.Top, 0, 36, 400, 184), GiftWords.Tip(character, Action) };
        player.Add(new SceneObject("Slow motion")
        {
            new Canvas { Order = -1 }, sign,
            // a cut slows it down for itself
            new ShownWhile
            {
                what = sign, condition = () => time.timeBulletActivated && !character.mainPlayerController.playerMenuActive
                    && character.mainPlayerInputManager.HoldsNow(Action)
            }
        });
        character.SceneObject.Add(new SlowSight { time = time });
    }

    public override void Connect(playerComponentsManager character) => character.mainPauseManager.timeManager = Time(character);

    /// <summary>What slows down time for a character, of which there is one.</summary>
    internal static timeBullet Time(playerComponentsManager character)
    {
        if (character.SceneObject.Get<timeBullet>() is { } known) return known;

        timeBullet time = new() { timeBulletEnabled = true, timeBulletTimeSpeed = .25f };
        character.SceneObject.Add(time);
        // he couldn't end it any more, and would lie there four times as long
        character.mainHealth.deadFuncionCall.Add(time.disableTimeBulletTotally);
        return time;
    }
}

/// <summary>While time goes slowly, the world is pale, and dark at its edges.</summary>
public class SlowSight : Behaviour
{
    const float Pale = .45f, Dark = .3f, Turns = 7;

    public timeBullet time;

    ScreenEffects picture;
    float share;

    protected override void OnStart() => picture = Get<playerController>().getPlayerCameraManager()?.mainCamera?.Get<ScreenEffects>();

    protected override void OnFrame()
    {
        float wanted = time.timeBulletActivated ? 1 : 0;
        if (picture == null || share == wanted) return;

        float before = share;
        share = Maths.MoveTowards(share, wanted, Time.RealFrameTime * Turns);
        picture.Saturation = 1 - (1 - Pale) * share;
        // others darken it as well
        picture.Vignette += Dark * (share - before);
    }
}

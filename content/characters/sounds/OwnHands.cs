namespace HollowHunt;

/// <summary>What a player hears of his own hands, clothes and speed, whatever he is at: no change of what he holds or how he stands is silent.</summary>
public class OwnHands : Behaviour
{
    /// <summary>Metres a second from which on the air is heard, and with which it is as loud as it gets.</summary>
    const float Breeze = 7, Storm = 26;

    /// <summary>Metres a second down with which a limp body is heard when it is stopped, and is as loud as it gets.</summary>
    const float Soft = 1.2f, Hard = 7;

    readonly SoundSource hands = new() { Spatial = 0 }, air = new() { Sound = Gestures.Rush, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0 };
    playerComponentsManager who;
    While held;
    bool low, raised, sits;
    float height, falls;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Hands") { hands });
        SceneObject.Add(new SceneObject("Air") { air });
        if (Drawing.Painter != null) Background.Prepare(() => Array.ForEach(Gestures.All, static sound => sound.Prepare()));
    }

    protected override void OnStart() => (who, height) = (Get<playerComponentsManager>(), Transform.Position.Y);

    protected override void OnFrame()
    {
        if (Time.FrameTime <= 0 || who.mainPlayerInputManager is not { } input) return;

        var legs = who.mainPlayerController;
        HearHands(input.Now & While.AnyHands);
        HearClothes(legs.crouching, who.mainCloseCombatSystem is { blockActive: true } || who.mainGrabbedObjectMeleeAttackSystem is { blockActive: true }
            || who.mainPlayerWeaponsManager is { } guns && guns.isAimingWeapons());

        float speed = legs.playerOnGround || legs.driving ? 0 : legs.mainRigidbody.Velocity.Length();
        air.Volume = Maths.MoveTowards(air.Volume, Maths.Share(Breeze, Storm, speed), Time.FrameTime * 2.5f);
        HearFall();
        if (legs.driving != sits) hands.PlayOnce(legs.driving ? Gestures.Fall : Gestures.Rustle, .6f);
        sits = legs.driving;
    }

    public void Leap() => hands.PlayOnce(Gestures.Leap);
    public void ReachIntoBag() => Sounds.Play(Gestures.Bag);
    public void TurnTime() => hands.PlayOnce(Get<timeBullet>() is { timeBulletActivated: true } ? Gestures.Slower : Gestures.Faster);

    /// <summary>Guns have sounds of their own.</summary>
    void HearHands(While now)
    {
        if ((now & While.FreeHands) != 0) now = While.FreeHands;
        if (now == held) return;

        if (held != 0 && ((now | held) & While.Gun) == 0) hands.PlayOnce(now == While.Fists || held == While.Fists ? Gestures.Rustle : Gestures.Grip);
        held = now;
    }

    void HearClothes(bool crouches, bool guards)
    {
        if (crouches != low || guards != raised) hands.PlayOnce(Gestures.Rustle, guards != raised ? .8f : 1);
        (low, raised) = (crouches, guards);
    }

    void HearFall()
    {
        float down = (height - Transform.Position.Y) / Time.FrameTime;
        height = Transform.Position.Y;
        if (who.mainRagdollActivator is not { currentState: ragdollActivator.ragdollState.ragdolled }) falls = 0;
        else if (down > falls) falls = down;
        else if (falls > Soft && down < falls / 3)
        {
            hands.PlayOnce(Gestures.Fall, MathF.Min(1, .3f + falls / Hard));
            falls = 0;
        }
    }
}

/*
 * Cuts each gift short in a given way and checks that nothing of it remains on the character or in
 * the world. Look writes the state down as text, Prepare brings about the same start every time,
 * Interrupt breaks in, GoOn leads out of the interruption, and EndWhatLasts ends what may rightly
 * go on. The test takes one picture after the interruption alone and compares the picture after
 * each gift with it. All gifts of a run share one character, so every try depends on this order.
 */
namespace HollowHunt.Tests;

/// <summary>Whatever comes between somebody and his gift, he and the world are as before. New gifts are tried by themselves.</summary>
public class InterruptedGiftTests : SceneTest
{
    static readonly Vector3 home = new(0, .05f, 0);

    SceneObject car, target;
    playerComponentsManager who;

    playerAbilitiesSystem Abilities => who.mainPlayerAbilitiesSystem;
    otherPowers Powers => who.mainOtherPowers;
    playerController Legs => who.mainPlayerController;

    void Begin()
    {
        // A painter is set only if none is there yet, so one that is already in use stays.
        Drawing.Painter ??= new Deaths.Blind();
        Capability[] all = Capability.With(new HollowHunt.Powers(), new Driving(), new SlowMotion());
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        Add(new("Wall") { Position = new(0, 3, 16), Parts = [new BoxCollider { Size = new(30, 6, 1) }] });
        Add(Controls.Manager(all));
        Add(new("Factions") { Factions.Make() });
        car = Add(Estate.Make());
        car.Transform.Position = new(-30, .1f, 0);
        who = Add(PlayerTemplate.Make(fromBehind: true, capabilities: all)).GetBelow<playerComponentsManager>();
        Run(1);
    }

    /// <summary>What a gift may change on its way.</summary>
    Dictionary<string, string> Look()
    {
        // Text makes all entries comparable in one way. Gravity and field of view are rounded to
        // whole numbers and uprightness to one decimal, so a lean that gives 0.98 still reads 1.0
        // and small tremors aren't taken for traces.
        var (body, view) = (who.SceneObject, who.mainPlayerCamera);
        return new()
        {
            ["time"] = $"{Time.Scale} {Time.PhysicsStep}", ["gravity"] = $"{Physics.Gravity.Y:0}",
            ["body"] = $"{Legs.capsule.Enabled} {Legs.capsule.IsTrigger} {Legs.mainRigidbody.IsKinematic} {body.Layer} {body.Tag}",
            ["upright"] = $"{who.Transform.Up.Y:0.0}", ["claims"] = Legs.Claims.ToString(), ["moves"] = $"{Legs.canMove} {Legs.gravityMultiplier}",
            ["life"] = $"{who.mainHealth.invincible} {who.mainHealth.blockDamageActive}",
            ["view"] = $"{view.currentStateName} {view.mainCamera.FieldOfView:0}",
            ["aims"] = $"{Powers.usingPowers} {Powers.shooting} {who.mainIKSystem.usingArms}",
            ["looks"] = string.Join(' ', body.GetAllBelow<Renderer>().Where(part => part is not FlatRenderer && part.Enabled)
                .Select(part => $"{part.SceneObject.Name}:{part.Material?.Shader}:{part.Material?.Color.A}")),
            ["heard"] = string.Join(' ', body.GetAllBelow<SoundSource>().Where(sound => sound is { Loop: true, IsPlaying: true, Volume: > 0 })
                .Select(sound => sound.SceneObject.Name)),
            ["lights"] = string.Join(' ', body.GetAllBelow<Light>().Where(light => light.Enabled).Select(light => light.SceneObject.Name)),
            ["in use"] = string.Join(' ', Abilities.abilityInfoList.Where(one => one.updateAbilityInProcess || one.abilityCurrentlyActiveFromPressDown)
                .Select(one => one.Name)),
        };
    }

    void Prepare()
    {
        // The last target may be hurt, moved or destroyed, so a new one stands 6 m ahead for each
        // try. On the first call there is none yet.
        target?.Destroy();
        target = Add(StandIn.Make(Neighbour.Creature, new(0, 0, 6)));
        who.Transform.SetPose(home, Quaternion.Identity);
        Legs.playerCameraGameObject.Transform.Rotation = Quaternion.Identity;
        // Cooldowns are stopped and energy is filled up, or a gift might not start at all and
        // would pass without having been tried.
        foreach (var ability in Abilities.abilityInfoList) ability.stopActivateCoolDown();
        if (!Powers.powersModeActive) who.SceneObject.Get<CastingHand>().TakeUpOrLayDown();
        Powers.setPowerAmountOnMaxValue();
        Run(.5f);
    }

    void Interrupt(string how)
    {
        // "nothing" matches no case, so that run shows what gifts leave behind when nobody breaks
        // in.
        switch (how)
        {
            case "death": applyDamage.killCharacter(who.SceneObject); break;
            case "a fall": who.mainRagdollActivator.pushCharacter(new(0, 3, -5)); break;
            case "the pause menu": who.mainPauseManager.pauseGame(); break;
            case "a vehicle": car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject); break;
            case "another ability": Abilities.inputSetNextAbility(); break;
            case "laying powers down": who.SceneObject.Get<CastingHand>().TakeUpOrLayDown(); break;
            case "the end of the target": target.Destroy(); break;
            case "somebody who ends slow time": who.SceneObject.Get<timeBullet>().setBulletTimeState(false, 1); break;
        }
    }

    void GoOn(string how)
    {
        // The same call that opened the pause ends it, so it has to be made exactly once here.
        if (how == "the pause menu") who.mainPauseManager.pauseGame();
        if (how == "a vehicle")
        {
            // Getting in takes time, so he is waited for until he drives. Only then can using the
            // car again bring him out.
            RunUntil(() => Legs.driving, 8);
            Run(1);
            who.mainUsingDevicesSystem.useCurrentDevice(car);
            RunUntil(() => !Legs.driving, 22);
        }
        // He has to stand and be able to move before he is put back in his place, or the getting
        // up would run into the next try.
        if (how is "death" or "a fall") RunUntil(() => Legs is { isDead: false, canMove: true, canRagdollMove: true, playerOnGround: true }, 20);
        // for a while nobody can hurt him then
        if (how == "death") RunUntil(() => !who.mainHealth.invincible, 12);
    }

    /// <summary>Whatever still lasts is ended as a player would, by its key, or by itself.</summary>
    void EndWhatLasts()
    {
        // This comes first because the keys below need powers that are taken up and energy to use.
        Prepare();
        foreach (var ability in Abilities.abilityInfoList)
        {
            // Only abilities that a press switches on and that are still on get a second press. On
            // any other, Q would start something new.
            if (ability is not { abilityCurrentlyActiveFromPressDown: true, useInputOnPressDown: true }) continue;

            Abilities.setCurrentAbilityByName(ability.Name);
            Run(1);
            Tap(KeyCode.Q);
        }
        // Usual gravity is about -9.8, so a value above -9 means that a gift has changed it. He
        // looks 60 degrees down and clicks, which turns it back, and then his view is set
        // straight.
        if (Physics.Gravity.Y > -9)
        {
            // down is where he looks
            who.mainPlayerCamera.setLookAngleValue(new(0, 60));
            Run(.3f);
            Tap(KeyCode.Mouse0);
            who.mainPlayerCamera.setLookAngleValue(default);
        }
        // Abilities with a time limit get up to 25 seconds, one at a time, and the wait is over as
        // soon as none is running.
        for (int i = 0; i < 25 && Abilities.abilityInfoList.Exists(one => one.timeLimitInProcess); i++) Run(1);
    }

    [Theory]
    [InlineData("nothing"), InlineData("death"), InlineData("a fall"), InlineData("the pause menu"), InlineData("a vehicle"), InlineData("another ability")]
    [InlineData("laying powers down"), InlineData("the end of the target"), InlineData("somebody who ends slow time")]
    public void Nothing_of_a_gift_stays_that_is_cut_short_by(string how)
    {
        Begin();
        List<string> faults = [];
        Prepare();
        // The interruption is gone through once without a gift, so whatever it changes by itself
        // is already in the picture and isn't blamed on a gift.
        Interrupt(how);
        Run(.4f);
        GoOn(how);
        Prepare();
        Run(3);
        var before = Look();

        // Abilities are worked by Q and powers by the mouse button, so each list brings its own
        // key and its own way to choose.
        foreach (var gift in Gifts.Abilities) Try(gift.Name, KeyCode.Q, () => Abilities.setCurrentAbilityByNameWithoutChecks(gift.Name));
        foreach (var gift in Gifts.Powers) Try(gift.Name, KeyCode.Mouse0, () => Powers.setCurrentPowerByName(gift.Name));
        Assert.True(faults.Count == 0, $"after {how}:\n{string.Join('\n', faults)}");

        void Try(string name, KeyCode key, Action choose)
        {
            Prepare();
            choose();
            // The key stays down until .4 seconds after the interruption, so the gift is broken
            // off and not ended by its release. The release then comes late, and that must not
            // start anything either.
            Devices.Press(key);
            Run(.7f);
            Interrupt(how);
            Run(.4f);
            Devices.Release(key);
            Run(.3f);
            GoOn(how);
            EndWhatLasts();
            Prepare();
            // The same three seconds as before the first picture, so that both are taken at rest.
            Run(3);
            foreach (var (what, now) in Look())
                if (now != before[what]) faults.Add($"{name}, {what}: \"{before[what]}\" has become \"{now}\"");
        }
    }
}

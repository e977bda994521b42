namespace HollowHunt;

/// <summary>Has characters of the AI strike, and throw everybody around them away now and then: one sees them gather for it, and a blow ends it.</summary>
static class WaveMind
{
    public const string Shock = "Shock wave";

    /// <summary>Seconds for which he gathers, and metres to whom he does it for.</summary>
    const float Gathers = .75f, Near = 3.5f;

    public static void Give(SceneObject character, Skill skill)
    {
        FistMind.Give(character, skill);
        var (brain, mind) = (Teach(character), character.Get<findObjectivesSystem>());
        brain.attackEnabled = true;
        abilitiesAIBehavior behavior = new() { mainAIAbilitiesSystemBrain = brain };
        character.Add(behavior);
        (mind.abilitiesAIBehavior, mind.useAbilitiesBehavior) = (behavior, true);
    }

    /// <summary>He can do it, whoever tells him when.</summary>
    public static AIAbilitiesSystemBrain Teach(SceneObject character)
    {
        var hub = character.Get<playerComponentsManager>();
        GatheredWave wave = new() { wave = new() { spared = character.Layer } };
        customAbilitySystem ability = new()
        {
            Name = Shock, abilityEnabled = true, mainPlayerAbilitiesSystem = hub.Add(new playerAbilitiesSystem()),
            useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { wave.Gather },
            useInputOnPressUp = true, checkIfInputPressDownBeforeActivateUp = true, useEventOnPressUp = true, eventOnPressUp = new() { wave.Burst },
            useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { wave.End },
        };
        wave.ability = ability;
        hub.mainPlayerAbilitiesSystem.abilityInfoList.Add(ability);
        AIAbilitiesSystemBrain brain = new()
        {
            systemActive = true, randomAttackRangeRate = new(4, 8),
            AIAbilityInfoList =
            [
                new()
                {
                    Name = Shock, abilityInputHoldType = true, timeToHoldAndReleaseAbilityInput = Gathers, abilityDuration = Gathers + .5f,
                    useCustomAbilityDistance = true, customAbilityDistance = Near, ignoreInsideMinDistanceToAttackTarget = true,
                    checkVerticalDistanceToTarget = true, maxVerticalDistanceToTarget = 2,
                },
            ],
        };
        foreach (Component part in (Component[])[wave.wave, wave, ability, brain]) character.Add(part);
        hub.Introduce(character);
        character.Get<Answer>().eventOnStruck.Add(brain.stopCurrentAttackInProcess);
        return brain;
    }

    internal static readonly Sound Gathered = new("wave gathered", () => Wave.Tone(.8f, t => 90 + 500 * t * t).Swell(.6f, .1f).Loud(-21).Samples);
}

/// <summary>What is seen and heard of somebody who gathers for a wave.</summary>
public class GatheredWave : Behaviour
{
    const float Brightest = 14, Brightens = 16;

    public Repulse wave;
    public customAbilitySystem ability;

    readonly Light glow = new() { Color = new(.45f, .8f, 1), Range = 6, Intensity = 0 };
    bool gathers;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Glow of a wave") { Position = new(0, 1.2f, .3f), Parts = [glow] });

    protected override void OnFrame()
    {
        float wanted = gathers ? Brightest : 0;
        if (glow.Intensity == wanted) return;

        glow.Intensity = Maths.MoveTowards(glow.Intensity, wanted, Brightens * (gathers ? 1 : 4) * Time.FrameTime);
        if (gathers && Chance.Share < .5f) WaveMotes.Send(Transform.Position + Transform.Up + Chance.OnSphere * 1.4f, glow.Transform.Position, 4);
    }

    public void Gather()
    {
        gathers = true;
        Get<Animator>().CrossFade(Clips.CallDown.Name, .12f);
        Sounds.PlayAt(WaveMind.Gathered, Transform.Position, nearDistance: 3);
    }

    public void Burst()
    {
        if (gathers) wave.Begin();
        End();
    }

    public void End()
    {
        gathers = false;
        ability.disableAbilityCurrentActiveFromPressState();
    }

    static readonly Spray WaveMotes = Glints.Motes("Gathered motes", new Color(.45f, .8f, 1) * 1.6f, size: .05f, rise: 0, stretch: .012f, drag: 0);
}

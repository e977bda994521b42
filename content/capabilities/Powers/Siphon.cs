/*
 * Builds an ability that moves energy from a target to its user, with a hum and a stream of motes.
 * A press reaches DrawingHand.Press, which aims the gaze, lets drainStatSystem look for a target
 * and either raises the arm or reports a refusal. While the drain is active, OnFrame sends motes
 * and stops it once nobody is near enough. The drain's end event leads to End, which resets arm,
 * sound and ability and topples whoever has been emptied.
 */
namespace HollowHunt;

/// <summary>Draws the energy out of whomever one looks at. Whoever has none left faints.</summary>
static class Siphon
{
    /// <summary>
    /// Fill, the drain and End find the stat by this name, so all three must use the same one.
    /// </summary>
    const string Energy = "Current Energy";

    public static readonly Ability Ability = new("Drain", new Sigil().Arc(.35f, .35f, .38f).Line((.08f, .08f), (-.7f, -.7f))
        .Line((-.7f, -.2f), (-.7f, -.7f), (-.2f, -.7f)), Make)
    {
        Says = "Draws energy out of whom you look at"
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        // An empty object that stands in as the drain's camera, so that Press can point the search
        // from the hand as well as from the eyes.
        SceneObject gaze = new("Gaze of a drain");
        character.SceneObject.Add(gaze);
        // The target loses 2 where the drawer gains 1.6, so a fifth is lost on the way.
        drainStatSystem drain = new()
        {
            drainEnabled = true, layerToCheck = Firearm.Targets, activateDrainCoroutineDirectly = true, startDrainDelay = .25f, drainStatRate = .1f,
            maxDrainDistance = 14, mainCameraTransform = gaze.Transform, playerTransform = character.Transform,
            statsInfoList = [new() { statToIncrease = Energy, increaseStatAmount = 1.6f, drainStatAmount = -2, statToDrainList = [Energy] }],
        };
        drain.eventToStopDrainManually.Add(drain.stopDrain);
        SoundSource hum = new() { Sound = Drawn, Loop = true, NearDistance = 2, FarDistance = 25 };
        character.SceneObject.Add(drain);
        character.SceneObject.Add(new SceneObject("Hum of a drain") { Position = new(0, 1.3f, 0), Parts = [hum] });
        // Changing to another ability deactivates this one, and that stops the drain.
        customAbilitySystem ability = new()
        {
            useInputOnPressDown = true, useEventOnPressDown = true, updateAbilityActive = true, canUsePressDownInputIfPlayerBusy = true,
            deactivateAbilityWhenChangeToAnother = true, useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { drain.stopDrain },
        };
        DrawingHand hand = new() { drain = drain, ability = ability, hum = hum, eyes = character.mainPlayerCamera.lookTransform };
        character.SceneObject.Add(hand);
        // Hand and ability need each other, so the press event can be filled only after both
        // exist.
        ability.eventOnPressDown = new() { hand.Press };
        drain.envetOnEndDrain.Add(hand.End);
        return ability;
    }

    /// <summary>
    /// Must stay above Motes, whose initialiser reads it: static fields are set in the order in
    /// which they are written.
    /// </summary>
    static readonly Color color = new(.45f, 1, .8f);
    internal static readonly Spray Motes = Glints.Motes("Drawn energy", color * 1.6f, size: .05f, rise: 0, stretch: .012f, drag: 0);

    static readonly Sound Drawn = new("drain", () => Wave.Tone(3, 174.6f).With(Wave.Tone(3, 262), .5f).With(Wave.Tone(3, 87.3f), .7f)
        .With(Wave.Noise(3, 320).Band(1300, 4), .5f).Shape(t => .7f + .3f * MathF.Sin(t * 21) * MathF.Sin(t * 3)).Seamless(.5f).Loud(-24).Samples);

    /// <summary>Gives somebody energy, for his own powers or to be drawn out of him.</summary>
    public static void Fill(playerComponentsManager character, float amount) =>
        Stats.Of(character).Add(new() { Name = Energy, currentValue = amount, useMaxAmount = true, maxAmount = amount });

    /// <summary>Stretched out to whom it draws from, as long as he is in sight.</summary>
    public class DrawingHand : Behaviour
    {
        /// <summary>
        /// Three more than maxDrainDistance, so a target caught at 14 may step back a little before
        /// the drain breaks off.
        /// </summary>
        const float Far = 17;

        public drainStatSystem drain;
        public abilityInfo ability;
        public SoundSource hum;
        public Transform eyes;

        otherPowers powers;
        IKSystem arms;

        protected override void OnStart() => (powers, arms) = (Get<otherPowers>(), Get<IKSystem>());

        public void Press()
        {
            // whoever hasn't aimed means whom he faces, as with a power
            var meant = powers.getCharacterAimedAt();
            // With a target in aim the line runs from the hand to the place to shoot at; otherwise
            // it follows the eyes.
            var from = meant == null ? eyes.Position : powers.shootsettings.shootZone.Position;
            var way = meant == null ? eyes.Forward : (applyDamage.getPlaceToShoot(meant).Position - from).Normalized;
            // The pose has to be set before checkTargetToDrain, which works with this transform.
            // Whether it found somebody shows in drainActive right after.
            drain.mainCameraTransform.SetPose(from, Quaternion.Look(way));
            drain.checkTargetToDrain();
            if (drain.drainActive)
            {
                hum.Play();
                arms.setCurrentAimModeType("Powers");
                arms.changeArmState(1);
            }
            else
            {
                if (ability.abilityCurrentlyActiveFromPressDown) ability.mainPlayerAbilitiesSystem.eventOnRefused.Call("Nobody within reach");
                // Clears the press after a miss, so the ability doesn't stay active without a
                // target.
                ability.disableAbilityCurrentActiveFromPressState();
            }
        }

        public void End()
        {
            hum.Stop();
            // The arm stays up if a power is being aimed, as that needs the same pose.
            if (!powers.isAimingPower()) arms.changeArmState(0);
            ability.disableAbilityCurrentActiveFromPressState();
            ability.stopActivateUpdateAbility();
            // nobody stands without it
            foreach (var stats in drain.playerStatsSystemList)
                if (stats != null && stats.getStatValue(Energy) <= 0) stats.Get<ragdollActivator>()?.pushFullCharacter(-stats.Transform.Forward * .6f);
        }

        protected override void OnFrame()
        {
            if (!drain.drainActive) return;

            // One target within Far is enough to go on. If the list is empty or holds only nulls
            // this stays false, and the drain is stopped below.
            bool reaches = false;
            foreach (var stats in drain.playerStatsSystemList)
            {
                if (stats == null) continue;

                var from = stats.Get<health>().placeToShoot.Position;
                reaches |= Vector3.Distance(from, Transform.Position) < Far;
                // Two motes per target and frame, started at random within a box .4 wide and .6
                // high around the target, so that they form a stream and not a line.
                for (int i = 0; i < 2; i++)
                {
                    Vector3 beside = new(Chance.Range(-.2f, .2f), Chance.Range(-.3f, .3f), Chance.Range(-.2f, .2f));
                    Motes.Send(from + beside, powers.shootsettings.shootZone.Position, Chance.Range(7f, 11));
                }
            }
            if (!reaches) drain.stopDrain();
        }
    }
}

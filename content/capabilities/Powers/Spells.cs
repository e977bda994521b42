/*
 * Builds an ability that casts the three entries of row one after another, through a
 * magicSpellActionSystem. Make turns each entry into a spell with its own action, energy and
 * delay. A press calls SpellHand.Cast, which asks the system for the next spell; when its delay is
 * over the system calls Strike with the entry's place in the row. Strike then harms and pushes
 * what is in a sphere ahead, and Show draws it.
 */
namespace HollowHunt;

/// <summary>Three spells in a row, each harder than the one before. Who waits begins again.</summary>
static class Spells
{
    public static readonly Ability Ability = new("Spells", new Sigil().Line((-.7f, -.7f), (.25f, .25f)).Line((.5f, .25f), (.5f, .8f))
        .Line((.25f, .5f), (.78f, .5f))
        .Dot(-.35f, .45f, .09f).Dot(.45f, -.35f, .09f), Make)
    {
        Says = "Three spells in a row", Connect = Connect,
    };

    /// <summary>A movement with its moment, and what happens then: so far ahead, so wide, with so much harm and such a push.</summary>
    sealed record Spell(Clip Clip, float At, float Energy, float Ahead, float Wide, float Hurts, Vector3 Throws);

    /// <summary>
    /// The place in this row is also the index into heard and picks the shape in Show and the
    /// toppling in Strike, so reordering or adding spells means changing those too.
    /// </summary>
    static readonly Spell[] row =
    [
        new(Clips.CastAcross, .2f, 6, 1.8f, 1.9f, 12, new(0, 1, 2)), new(Clips.Shove, .3f, 8, 4.5f, 1.9f, 16, new(0, 1.5f, 7)),
        new(Clips.CallDown, .44f, 14, 4, 3, 30, new(0, 6, 0)),
    ];

    /// <summary>What a body needs for it.</summary>
    public static State[] Movements => [.. row.Where(one => one.Clip != Clips.Shove)
        .Select(one => new State(one.Clip.Name, one.Clip) { Next = [new("Nothing", .15f) { After = .88f }] })];

    static customAbilitySystem Make(playerComponentsManager character)
    {
        var body = character.SceneObject;
        // After 1.2 seconds without another cast the system returns to the first spell.
        magicSpellActionSystem magic = new()
        {
            useEnergyOnMagic = true, resetIndexIfNotAttackAfterDelay = true, delayToResetIndexAfterAttack = 1.2f,
            setPreviousStrafeModeOnDisableMagicSystem = true
        };
        SpellHand hand = new() { magic = magic };
        foreach (var one in row)
        {
            string name = $"Cast {one.Clip.Name}";
            Actions.Add(body, one.Clip.Name, one.Clip.Length * .85f, onTheWay: true);
            // The count is read before this entry is added, so it equals the entry's own index:
            // Strike gets 0, 1 and 2.
            magic.magicSpellActionInfoList.Add(new()
            {
                Name = name, energyAmountUsed = one.Energy, attackDuration = one.Clip.Length * .8f, useCustomAction = true, customActionName = one.Clip.Name,
                delayToActiveEvent = one.At, eventOnMagicUsed = new() { { hand.Strike, magic.magicSpellActionInfoList.Count } },
            });
        }
        character.Add(magic);
        body.Add(hand);
        customAbilitySystem ability = new()
        {
            useInputOnPressDown = true, useEventOnPressDown = true, deactivateAbilityWhenChangeToAnother = true,
            useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { { magic.enableOrDisableMagicSystem, false } },
        };
        // The press is released right after the cast, so the next press casts again and doesn't
        // count as switching off.
        ability.eventOnPressDown = new() { hand.Cast, ability.disableAbilityCurrentActiveFromPressState };
        return ability;
    }

    /// <summary>
    /// Fills in the powers only where they are still null, and leaves a reference that is already
    /// set.
    /// </summary>
    static void Connect(playerComponentsManager character, abilityInfo ability) =>
        character.SceneObject.Get<magicSpellActionSystem>().mainOtherPowers ??= character.mainOtherPowers;

    /// <summary>
    /// color, motes and flash build on one another, so their order has to stay.
    /// </summary>
    static readonly Color color = new(1, .62f, .95f);
    static readonly Spray motes = Glints.Motes("Spell", color, speed: 5, life: .5f, size: .035f, stretch: .012f);
    static readonly SceneObject flash = Glints.Flash("Spell", color, motes, 26);

    /// <summary>
    /// Each spell is higher, longer and louder than the last: base tones of 330, 412 and 494, at
    /// -21, -19 and -17. Every tone starts at one and a half times its pitch and drops quickly.
    /// </summary>
    static readonly Sound[] heard = [.. Enumerable.Range(0, 3).Select(i => new Sound($"spell {i}", () =>
        Wave.Tone(.9f, t => (330 + 82 * i) * (1 + .5f * MathF.Exp(-t * 9))).Struck(.16f + .08f * i).With(Wave.Tone(.9f, 495 + 123 * i).Struck(.2f), .5f, .04f)
            .With(Wave.Noise(.9f, 300 + i).Band(t => 700 + 2200 * MathF.Exp(-t * 7), 1.5f).Struck(.12f + .06f * i), .7f)
            .With(Wave.Tone(.9f, 62).Struck(.12f + .1f * i), .3f + .4f * i).Loud(-21 + 2 * i).Samples))];

    /// <summary>Does what the movement has promised.</summary>
    public class SpellHand : Behaviour
    {
        public magicSpellActionSystem magic;

        readonly List<Collider> near = [];
        /// <summary>
        /// Whoever has been struck by this spell already; kept between strikes only to reuse the
        /// set, and cleared each time.
        /// </summary>
        readonly HashSet<SceneObject> met = [];

        public void Cast()
        {
            magic.enableOrDisableMagicSystem(true);
            magic.useMagicSpell("");
        }

        public void Strike(int place)
        {
            var spell = row[place];
            // The blow comes a moment after the press, and by then the caster may have died or be
            // driving.
            if (Get<playerController>() is { isDead: true } or { driving: true }) return;

            var middle = Transform.ToWorldPoint(new(0, 1.1f, spell.Ahead));
            // Throws is written as seen by the caster, Z being ahead, and is turned into the world
            // here.
            var way = Transform.Rotation * spell.Throws;
            Sounds.PlayAt(heard[place], middle, nearDistance: 4);
            Show(place, middle);
            Physics.OverlapSphere(middle, spell.Wide, near, triggers: false);
            met.Clear();
            foreach (var one in near)
            {
                var whole = applyDamage.getCharacterOrVehicle(one.SceneObject) ?? one.SceneObject;
                // A body can have several colliders in the sphere. Add returns false from the
                // second on, so each is harmed and pushed once, and the caster not at all.
                if (whole == SceneObject || !met.Add(whole)) continue;

                if (applyDamage.getCharacter(whole) != null) 
                    applyDamage.Hurt(whole, new(spell.Hurts, way.Normalized, one.ClosestPoint(Transform.Position + Transform.Up), SceneObject, SceneObject));
                // The first spell only hurts. The second pushes characters with 40 percent of its
                // throw, (0, .6, 2.8) as the caster sees it, and the third with 2.4 straight up.
                if (place > 0) whole.Get<ragdollActivator>()?.pushFullCharacter(way * .4f);
                // VelocityChange leaves mass out of it, so a crate and a heavy block get the same
                // speed.
                if (one.Body is { IsKinematic: false } thing) thing.AddForceAt(way, one.Transform.Position, ForceMode.VelocityChange);
            }
        }

        void Show(int place, Vector3 middle)
        {
            Effects.Show(flash, middle, Transform.Up);
            // a crescent, a thrust, and a column from above
            for (int i = 0; i < 14; i++)
            {
                // Runs from 0 to 1 over the 14 steps. The crescent spans 1.2 radians, about 69
                // degrees, to each side; the thrust goes from .8 to 6.8 ahead; the column from 1
                // below the middle to 6 above it.
                float share = i / 13f;
                var (sin, cos) = MathF.SinCos((share - .5f) * 2.4f);
                if (place == 0) motes.Throw(3, Transform.ToWorldPoint(new(sin * 2.4f, 1.2f, cos * 2.4f)), Transform.Rotation);
                else if (place == 1) motes.Throw(3, Transform.ToWorldPoint(new(0, 1.2f, .8f + share * 6)), Transform.Rotation);
                else motes.Throw(6, middle + Transform.Up * (share * 7 - 1), Transform.Rotation);
            }
            if (place == 2) Sprays.GroundDust.Throw(10, middle - Transform.Up, Quaternion.Look(Transform.Up));
        }
    }
}

/*
 * Gives a character a visible health bar, a way to be revived and a shield, and builds a corner
 * where these can be tried. Give connects the bars to the character's health and starts the shield
 * empty; Warded then shows the shield's bar while something is left. Build places a fire that
 * hurts, a spring that heals and three lights that add to the shield. Fire and spring work alike,
 * through a trigger that affects whatever stands on the layers in Bodies.
 */
namespace HollowHunt;

/// <summary>Health that can be seen, and a way back for the dead. A fire takes it, and a spring gives it back.</summary>
sealed class Life : Capability
{
    public override string Name => "Life";
    public override bool IsEverywhere => true;
    public override string Hint => "The fire hurts, the spring heals";

    public override Corner Corner => new(10, 10, Build);

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        Yard.Revive(character.SceneObject);
        Slider own = LifeBar.Make(Pane.At(Align.BottomLeft, 44, 44, 360, 10), out var bar);
        character.mainHealth.healthSlider = own;
        // Warded may be added before the shield because it looks for it anew in each frame.
        character.Add(new Warded());
        // The shield begins at 0 of 80, and a light gives 40, so two of them fill it.
        shieldSystem ward = new()
        {
            shieldAmount = 0, maxShieldAmount = 80, mainHealth = character.mainHealth, useHealthBarManager = false,
            shieldSlider = LifeBar.Make(Pane.At(Align.BottomLeft, 44, 62, 360, 7), out var left)
        };
        left.GetBelow<Slider>().Bar.Get<Image>().Color = cold;
        // Health and shield need to know each other: health asks for the shield through this flag
        // and reference, the shield got mainHealth above, and its panel is what Warded switches.
        character.mainHealth.useShield = true;
        (character.mainHealth.mainShieldSystem, ward.shieldPanel) = (ward, left);
        character.Add(ward);
        player.Add(new SceneObject("Life") { new Canvas { Order = -1 }, bar, left, LifeBar.Watch(character.SceneObject) });
    }

    static void Build(Site at)
    {
        var fire = at.At(-2.4f, 0, 5);
        // Nine stones at 40 degrees close the circle, as five logs at 72 do below.
        for (int i = 0; i < 9; i++) fire.Turned(i * 40).Ball(Stuffs.Stone, new(0, .1f, 1), new(.42f, .3f, .34f), 7);
        for (int i = 0; i < 5; i++) fire.At(0, .1f, 0).Turned(i * 72).Turned(pitch: -32).Tube(Stuffs.Bark, new(0, 0, .1f), new(0, 0, .85f), .07f, .06f, 7);
        fire.Put(new("Flames") { Position = new(0, .1f, 0), Angles = new(-90, 0, 0), Parts = [new Restocked { template = Effects.Fire }] });
        // The same collider has to be on the object and be named as mainCollider; the spring's box
        // is used in the same way.
        CapsuleCollider heat = new() { IsTrigger = true, Radius = .9f, Height = 2 };
        fire.At(0, 1, 0).Put(new("Fire")
        {
            heat,
            new applyDamageOnArea
            {
                mainCollider = heat, layerToAffect = Bodies, activateAreaEffectAtStart = true, useEffectRate = true, effectRate = .4f, effectAmount = 6,
                damageCanBeBlocked = false
            }
        });

        for (int i = -1; i <= 1; i++) Ward(at.At(i * 1.5f, 1.15f, 8));

        var spring = at.At(2.4f, 0, 5);
        for (int i = 0; i < 10; i++) spring.Turned(i * 36).Box(Stuffs.Stone, new(0, .16f, 1.15f), new(.78f, .32f, .26f));
        spring.Tube(water, default, new(0, .2f, 0), 1.1f, sides: 20).Tube(Stuffs.Stone, default, new(0, .7f, 0), .16f, .1f, 9)
            .Ball(Stuffs.Glow(new Color(.3f, .9f, .75f) * 1.5f), new(0, .8f, 0), new(.26f), 10);
        BoxCollider near = new() { IsTrigger = true, Size = new(2.4f, 2, 2.4f) };
        spring.At(0, 1, 0).Put(new("Spring")
        {
            near,
            new applyHealOnArea
            {
                mainCollider = near, layerToAffect = Bodies, activateAreaEffectAtStart = true, useEffectRate = true, effectRate = .3f, effectAmount = 5
            }
        });
    }

    /// <summary>A light that hangs in the air, and goes with whoever walks into it until it has taken enough blows for him.</summary>
    static void Ward(Site at)
    {
        // The trigger's radius of .55 is well beyond the ball's, so walking close by is enough to
        // take it.
        at.Moving("Ward",
            light => light.Ball(Stuffs.Glow(cold * 1.6f), default, new(.2f), 12).Ball(Stuffs.Glow(cold * .5f), new(0, .13f, 0), new(.1f, .2f, .1f), 9),
            new Light { Color = cold, Intensity = 1.4f, Range = 3 }, new SphereCollider { IsTrigger = true, Radius = .55f },
            new pickUpObject { amount = 40, pickUpOption = pickUpObject.pickUpMode.trigger, useEventOnTaken = true, eventOnTaken = { Takes } },
            new shieldPickup { objectTakenAsPickupMessage = "It takes the next blows for you." });

        static void Takes() => Sounds.Play(Blows.Metal("ward", 940, .8f, .22f), group: SoundGroup.Effects);
    }

    /// <summary>
    /// One colour for the lights and the shield's bar, so that one can tell what the bar belongs
    /// to.
    /// </summary>
    static readonly Color cold = new(.35f, .7f, 1);

    /// <summary>
    /// Both are layer numbers, so they are shifted into a mask; characters and hunters alike are
    /// burnt and healed.
    /// </summary>
    const int Bodies = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    static readonly Material water = new() { Surface = SurfaceKind.Water, Color = new(.1f, .3f, .3f) };
}

/// <summary>Whoever has something that takes blows for him sees how much of it is left.</summary>
public class Warded : Behaviour
{
    protected override void OnFrame()
    {
        var ward = Get<shieldSystem>();
        // The comparison with 0 binds first, so this asks whether the panel's state differs from
        // whether anything is left. The panel is thus switched just on a change, and hidden at
        // exactly 0.
        if (ward.shieldPanel.Active != ward.shieldAmount > 0) ward.shieldPanel.Active = ward.shieldAmount > 0;
    }
}

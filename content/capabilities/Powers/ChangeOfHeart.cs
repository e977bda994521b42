/*
 * Gives a character a power whose dart turns the one it strikes into his partner. The setup
 * delegate adds Friends to the shooter and hands over Wooing, which picks whom the power may be
 * used on. The dart itself carries out the change, by the name of a callback. From then on Friends
 * looks through the minds in the scene twice a second, puts a WonOver on those partnered with its
 * own character, and tells them of foes who are after him. WonOver shows a heart over the head
 * while that partnership lasts.
 */
namespace HollowHunt;

/// <summary>Whoever is hit is on one's own side from now on.</summary>
static class ChangeOfHeart
{
    static readonly Color rose = new(2.4f, .5f, 1.1f);

    public static readonly Power Power = new("Change of heart", new Sigil().Line((0, -.7f), (-.65f, .05f)).Line((0, -.7f), (.65f, .05f))
        .Arc(-.33f, .25f, .35f, 0, 215).Arc(.33f, .25f, .35f, -35, 180),
        static (character, power) =>
    {
        character.SceneObject.Add(new Friends());
        power.projectile = Dart;
        Reaching.Give(character, power, new Wooing(), rose, 35);
        power.fireRate = .8f;
        power.projectileWithAbility = true;
        power.projectileSpeed = 32;
        power.useDisableTimer = true;
        (power.noImpactDisableTimer, power.impactDisableTimer) = (3, .3f);
        power.impactParticles = Glints.Flash("Rose flash", new(1, .4f, .65f), Motes, 34);
        power.shootSoundEffect = Thrown;
        power.impactSoundEffect = Turned;
    }) { Says = "Whoever is hit is on your side from now on" };

    static readonly Spray Motes = Glints.Motes("Rose motes", rose * .6f, speed: 2, life: 1, rise: .2f);

    /// <summary>
    /// The throw climbs: over its half second the lower tone goes from 520 to 520 + 260 * .5 = 650,
    /// and the second stays at 1.5 times that, a fifth above.
    /// </summary>
    internal static readonly Sound
        Thrown = new("heart thrown", () => Wave.Tone(.5f, t => 520 + 260 * t).Struck(.3f).With(Wave.Tone(.5f, t => 780 + 390 * t).Struck(.2f), .4f)
            .Loud(-22).Samples),
        Turned = new("heart changed", () => Wave.Tone(1.2f, 392).Struck(.9f).With(Wave.Tone(1.2f, 494).Struck(.9f), .8f, .09f)
            .With(Wave.Tone(1.2f, 587).Struck(.8f), .7f, .18f).InRoom(.25f, .9f).Loud(-21).Samples);

    static readonly SceneObject Dart = new("Heart")
    {
        new brainwashAIProjectile
        {
            // The callback goes over as a string, and nameof lets a rename of the method break the
            // build instead of the dart.
            abilityFunctionName = nameof(brainwashAIProjectile.checkObjectDetected), factionToConfigure = Factions.Survivors, newTag = "friend",
                AIIsFriend = true
        },
        new SceneObject("Light")
        {
            Glints.Ball(rose, .035f), Glints.Trail(rose, .2f, .09f), new Light { Color = new(1, .4f, .65f), Intensity = 4, Range = 5 },
        },
        Glints.Impact(),
    };
}

/// <summary>Shows whom one could win over: not everybody has a mind to change.</summary>
public class Wooing : Reaching
{
    protected override string Missing => "There is nobody to win over";

    /// <summary>
    /// Null means that there is nobody to win over: no one aimed at, a dead one, one without a
    /// faction manager or a mind, or one who is this character's partner already. Somebody else's
    /// partner still counts.
    /// </summary>
    protected override SceneObject Target() =>
        powers.getCharacterAimedAt() is { } who && !applyDamage.checkIfDead(who) && who.Get<playerComponentsManager>() is
            { mainCharacterFactionManager: not null, mainFindObjectivesSystem: { } mind } && mind.partner != SceneObject ? who : null;

    /// <summary>
    /// The target is not handed on. It only allows the shot, and the dart turns whomever it meets
    /// on its way.
    /// </summary>
    protected override void Use(SceneObject target) => powers.fireProjectiles();
}

/// <summary>Those who were won over fight whoever is after their friend.</summary>
public class Friends : Behaviour
{
    /// <summary>Seconds, and metres.</summary>
    const float Every = .5f, Near = 18;

    float next;

    protected override void OnFrame()
    {
        // The search pairs each friend with each mind in the scene, so with 3 friends among 20
        // minds that is 60 tests; twice a second is enough for it.
        if (Time.Now < next) return;

        next = Time.Now + Every;
        var minds = Scenes.FindAll<findObjectivesSystem>();
        foreach (var friend in minds)
        {
            if (!friend.partnerFound || friend.partner != SceneObject) continue;

            // Added once and then kept, since the sign hides itself. Both fields are set before it
            // is added, because WonOver reads them without a test for null.
            if (friend.Get<WonOver>() is null) friend.SceneObject.Add(new WonOver { mind = friend, friend = SceneObject });
            // hunters look past each other
            friend.layerMask |= 1 << GameLayers.Hunters;
            // The other layers stay as they were, and setting the same bit again at the next
            // search changes nothing.
            friend.layerToCheckRaycastToViewTarget |= 1 << GameLayers.Hunters;
            // A foe counts only if he has this character among his enemies. The distance is
            // measured from the friend, so one who stands far off is not called to a fight beside
            // his partner.
            foreach (var foe in minds)
                if (foe != friend && foe.enemies.Contains(SceneObject) && !applyDamage.checkIfDead(foe.SceneObject)
                    && Vector3.Distance(foe.Transform.Position, friend.Transform.Position) < Near) friend.enemyDetected(foe.SceneObject);
        }
    }
}

/// <summary>Shows whose heart was changed, until he dies or leaves his friend.</summary>
public class WonOver : Behaviour
{
    /// <summary>Metres above his head: what he thinks is shown below it.</summary>
    const float Above = .8f;

    public findObjectivesSystem mind;
    public SceneObject friend;

    readonly SceneObject sign = new("Heart") { new WorldText { Text = "♥", Size = .45f, Color = new(1, .35f, .6f), FacesCamera = true } };

    protected override void OnCreate() => SceneObject.Add(sign);

    protected override void OnAfterFrame()
    {
        // Only the sign is switched off, not this behaviour, so the heart comes back if the same
        // partnership is taken up again.
        sign.Active = mind.partnerFound && mind.partner == friend && !applyDamage.checkIfDead(SceneObject);
        sign.Transform.Position = Get<Animator>().GetBone(Bone.Head).Position + Transform.Up * Above;
    }
}

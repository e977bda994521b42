/*
 * Keeps track of how long somebody stays wet, and shows it in drops and footprints. Give builds a
 * playerStateSystem whose states call Drip with their seconds on starting and with 0 on ending.
 * Leave picks the state, Drip sets the time when he is dry and switches the prints, and OnFrame
 * lets drops fall until then.
 */
namespace HollowHunt;

/// <summary>Whoever comes out of the water drips and leaves wet footprints until he is dry; a fire helps.</summary>
public class Drenched : Behaviour
{
    const string Soaked = "Soaked", Splashed = "Splashed";

    /// <summary>Seconds until he is dry who has swum, and who has only waded.</summary>
    const float AfterSwimming = 35, AfterWading = 12;

    public playerStateSystem states;
    public footStepManager feet;
    public Transform hips;

    float wet, next;

    internal static Drenched Give(playerComponentsManager character)
    {
        playerStateSystem states = new();
        // Has to exist before the list of states below, since their events are bound to its Drip.
        Drenched own = new()
        {
            states = states, feet = character.SceneObject.Get<footStepManager>(), hips = character.Transform.FindBelow(Skeleton.NameOf(Bone.Hips))
        };
        // a puddle makes nobody drier who has swum
        states.playerStateInfoList =
        [
            State(Soaked, 1, AfterSwimming), State(Splashed, 2, AfterWading), new() { Name = DriesClothes.Dry, eventOnStateStart = { { own.Drip, 0f } } },
        ];
        character.SceneObject.Add(states);
        character.SceneObject.Add(own);
        return own;

        playerStateSystem.playerStateInfo State(string name, int priority, float seconds) => new()
        {
            Name = name, statePriority = priority, canBeInterruptedWhileActive = false, useStateDuration = true, stateDuration = seconds,
            eventOnStateStart = { { own.Drip, seconds } }, eventOnStateEnd = { { own.Drip, 0f } },
        };
    }

    /// <summary>He has left the water.</summary>
    public void Leave(bool hasSwum) => states.setPlayerState(hasSwum ? Soaked : Splashed);

    /// <summary>
    /// Zero means dry at once: wet becomes the present moment and the prints are switched off. Only
    /// hard grounds are changed; the prints on others stay as they are.
    /// </summary>
    void Drip(float seconds)
    {
        wet = Time.Now + seconds;
        foreach (var ground in feet.footSteps.Where(static one => IsHard(one.Name)))
        {
            ground.useFootPrints = seconds > 0;
            (ground.leftFootPrint, ground.rightFootPrint) = (Footprints.OfWetShoes[0], Footprints.OfWetShoes[1]);
        }
    }

    static bool IsHard(string ground) => ground is nameof(Ground.Concrete) or nameof(Ground.Wood) or nameof(Ground.Tiles) or nameof(Ground.Metal);

    protected override void OnFrame()
    {
        // No drops while there is still water just above his feet, though the time to dry runs on.
        // Otherwise the pause depends on what is left of 35 s: right after a swim about .05 s,
        // after wading, with 12 / 35, about .35 s, and near the end .5 s, each varied by half.
        if (Time.Now < next || Time.Now > wet || Water.At(Transform.Position + Vector3.Up * .1f) != null) return;

        // the drier, the fewer
        next = Time.Now + Maths.Lerp(.5f, .05f, Math.Clamp((wet - Time.Now) / AfterSwimming, 0, 1)) * Chance.Range(.5f, 1.5f);
        var aside = Chance.InCircle * .22f;
        Sprays.Water.Throw(1, hips.Position + new Vector3(aside.X, Chance.Range(-.3f, .3f), aside.Y), Quaternion.Euler(90, 0, 0));
    }
}

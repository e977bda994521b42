using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Runs with good sense, and besides does what the card says of the one who hunts him.</summary>
sealed partial class Obedient : Fugitive
{
    readonly NavPath theWay = new();
    List<doorSystem> doors;
    List<hideCharacterFixedPlaceSystem> refuges;

    Mind Hunter => SpawnManager.Instance.monstersSpawned[0].Get<Mind>();
    string Its => Hunter.creature.Name;

    /// <summary>From where on he sees that her lamp shines on him.</summary>
    const float Lit = .3f;

    /// <summary>It looks for him elsewhere, as anybody sees.</summary>
    bool IsRidOfIt => Hunter.Now is Misses;

    protected override void OnStart()
    {
        base.OnStart();
        doors = Scenes.FindAll<doorSystem>();
        refuges = Scenes.FindAll<hideCharacterFixedPlaceSystem>();
        // rests only where no wall is near
        if (Its == "The Damp") places = [.. places.OrderByDescending(static place => FromWall(Middle(place.Position, 0))).Take(places.Count / 2)];
        // and where there is something to step up on
        if (Its == "Tuft")
            foreach (var place in places)
                heights[place.Position] = Steps(place.Position, .6f, AtHand).Select(step => step.Top.Y - step.Before.Y).DefaultIfEmpty().Max();
    }

    protected override void Think(Vector3 here)
    {
        base.Think(here);
        // each remembers where it has left him
        if (Hunter.Visits > 0 && player.isCharacterVisibleToAI()) GoElsewhere(here, Elsewhere, Aloof);
        switch (Its)
        {
            case "The Census": HideFromCount(here); break;
            case "The Subtenant": HideWhereHeNeverWas(here); break;
            case "Pip" or "Inchmeal": HideAnew(here); break;
            case "Mothering": PutOutLamp(); break;
            case "Tuft": GoToStep(here); break;
            case "The Damp": RestInMiddle(here); break;
            case "Gaggle": Charge(); break;
            case "Heel":
                GoElsewhere(here, Detour, Behind);
                GetOffRing(here);
                break;
            case "Tallow": LookAway(here); break;
            case "Mrs Watt": if (Hunter.See(player.SceneObject).Light > Lit) StepOut(here, 34); break;
            case "Hither and Yon": if (!Hunter.Chases && Hunter.Distance > Near && IsBefore(Hunter.Temper.Sight)) GetOutOfSight(here, 16); break;
            case "Miss Curtsey": if (Hunter.Now is Curtsies) GetAway(here); break;
        }
    }

    protected override void OnFrame()
    {
        if (Its == "Hither and Yon") ShutDoor();
        if (Hunter.Now is not Curtsies) bowsSince = Time.Now;
        walks = Its is "The Bundle" or "Underfoot" && Hunter.Distance < 18 || Time.Now > bowsSince + Bolts;
        if (!Obeys()) base.OnFrame();
    }

    /// <returns>Whether he does nothing else meanwhile.</returns>
    bool Obeys() => Its switch
    {
        "Tuft" => StepsUp(),
        "The Downbeat" => StandsOnTheBeat(),
        "Wash Day" => Ducks(),
        "The Bundle" => IsBefore(5) && Stands(),
        // once he has been served there is only running
        "The Footman" or "The Choir" => !Hunter.Resents && IsBefore(12) && Stands(),
        "Mrs Pardon" => Hunter.Now is Asks && Stands(),
        "The Neighbour" => IsBefore(18) && LooksAtIt(),
        "Hindsight" => IsBefore(18) && LooksAtIt(),
        // out of her sight not a sound
        "Miss Curtsey" => Hunter.Now is Curtsies && IsHidden(player.Transform.Position) && Stands(),
        "Hold Still" => TurnsHisBack(),
        "The Upright" or "The Porter" => StepsAside(),
        "The Damp" => KeepsOff(),
        "Mrs Watt" => IsBefore(14) && Hunter.Distance > 2.5f && Hunter.See(player.SceneObject).Light < Lit && LooksAtIt(),
        "The Subtenant" or "Pip" or "Inchmeal" => StaysHidden(),
        "Brolly" => LetsItGrope(),
        "Heel" => RunsInRing() || LetsItSniff(),
        "Tallow" => TurnsFromHim(),
        _ => false,
    };

    /// <summary>So near to it, with nothing in between.</summary>
    bool IsBefore(float within)
    {
        Vector3 eyes = new(0, 1.5f, 0);
        return Hunter.Prey != null && Hunter.Distance < within
            && !Engine.Physics.Line(Hunter.Transform.Position + eyes, player.Transform.Position + eyes, GameLayers.Opaque, triggers: false);
    }

    bool Stands()
    {
        Hold(KeyCode.LeftShift, false);
        player.playerInput.overrideInputValues(0, 0, true);
        return true;
    }
}

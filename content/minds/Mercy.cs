namespace HollowHunt;

/// <summary>How somebody has come into the hands of one that hunts.</summary>
public enum Taken
{
    /// <summary>It has reached him, which harms nobody whom it spares.</summary>
    Touched,
    /// <summary>He has walked into it, and however early it is, he is to blame for that.</summary>
    RunInto,
    /// <summary>He has run after it for too long.</summary>
    Chased,
    /// <summary>It has held him for a while already.</summary>
    Held,
    /// <summary>It has looked into the place where he hid.</summary>
    Found,
}

/// <summary>Whom one that hunts may kill, and when: whoever it knows, unless it only plays with him.</summary>
/// <remarks>Nothing else decides that. Whoever touches one with the tag of a hunter dies of it, so nothing else writes that tag either.</remarks>
public sealed class Mercy(Mind mind)
{
    /// <summary>Seconds of a hunt in which it only plays with whoever it reaches.</summary>
    const float Dazed = 36;

    /// <summary>Seconds of a hunt in which it spares whoever hasn't stirred.</summary>
    const float Spares = 31;

    /// <summary>Seconds in which one spares him that hunts alone, and soon has enough of him.</summary>
    const float SparesAlone = 43;

    /// <summary>How often one that soon has enough lets itself be sent away, at most.</summary>
    const int Soon = 2;

    /// <summary>Seconds for which one that he has provoked is in earnest all the same.</summary>
    const float Furious = 9;

    /// <summary>Metres within which it may touch him.</summary>
    const float Beside = 1.5f;

    float sentFor, furious;

    /// <summary>It knows him, and nothing keeps it from him any more.</summary>
    public bool MayKill { get; private set; }

    /// <summary>Its touch kills now. It may lay a hand on him first.</summary>
    public bool Kills => mind.SceneObject.Tag == Passers.Hunter;

    /// <summary>It is too early, and it only plays with him.</summary>
    public bool IsDazed => mind.isHunter && mind.Hunt != null && (sentFor < Dazed && Time.Now > furious || sentFor < SparesFor && !mind.HasStirred);

    float SparesFor => mind.IsAlone && mind.Temper.Bears <= Soon ? SparesAlone : Spares;

    /// <summary>It has come to him once, and knows where he is.</summary>
    public bool HasPlayed { get; set; }

    /// <summary>He has done what he shouldn't.</summary>
    public void Wake() => furious = Time.Now + Furious;

    /// <summary>In every frame of a hunt.</summary>
    public void Pass()
    {
        if (mind.IsSentOut) sentFor += Time.FrameTime;
    }

    /// <param name="knows">It has had time to know him, and no other has him.</param>
    public void Judge(bool knows)
    {
        bool kills = mind.IsHunting && knows && !IsDazed && !mind.Withholds && mind.Blackout is not { IsOn: true } && mind.Now is not { Harms: false }
            // it has just laid a hand on him
            && mind.State<Seizes>() is not { Harms: false };
        mind.SceneObject.Tag = kills && (MayKill || mind.Hunt == null) ? Passers.Hunter : Passers.Wanderer;
        MayKill = kills;
        // two who have come to rest side by side wouldn't feel that its touch kills now
        if (kills && mind.Distance < Beside) mind.Get<Body>()?.WakeUp();
    }

    /// <summary>It has him, if it may.</summary>
    public void Take(playerController him, Taken how)
    {
        if (how != Taken.Touched || Kills) him.Get<JumpScare>()?.Seize(mind.SceneObject);
    }
}

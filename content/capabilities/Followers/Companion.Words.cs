namespace HollowHunt;

/// <summary>What he says: a word or two, which his leader reads wherever he looks.</summary>
partial class Companion
{
    const float Stays = 2.2f;

    /// <summary>Seconds in which one warning is enough.</summary>
    const float Warned = 12;

    float warnedAt = -Warned;

    /// <summary>Once at the beginning of a fight, and to nobody but the one he goes with.</summary>
    public void Warn(string line)
    {
        if (Leader == null || now != Commands.Follow || Time.Now < warnedAt + Warned) return;

        warnedAt = Time.Now;
        Say(line);
    }

    public void Say(string line)
    {
        if (IsHound)
        {
            Bark();
            return;
        }
        if (voice != null) Get<SoundSource>().PlayOnce(voice.Of(line));
        (Leader ?? asks)?.Get<usingDevicesSystem>()?.checkShowObjectMessage($"{Name}: {Translation.Of(line)}", Stays);
    }
}

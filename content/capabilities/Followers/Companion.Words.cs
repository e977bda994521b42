namespace HollowHunt;

/// <summary>What he says: a word or two, which his leader reads wherever he looks.</summary>
partial class Companion
{
    const float Stays = 2.2f;

    public void Say(string line)
    {
        if (voice != null) Get<SoundSource>().PlayOnce(voice.Of(line));
        (Leader ?? asks)?.Get<usingDevicesSystem>()?.checkShowObjectMessage($"{Name}: {Translation.Of(line)}", Stays);
    }
}

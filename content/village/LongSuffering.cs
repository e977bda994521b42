namespace HollowHunt;

/// <summary>Gets over every blow, and tells whoever has struck him what he thinks of it.</summary>
public class LongSuffering : Behaviour
{
    /// <summary>Blows that he takes for accidents, seconds until they are forgotten, and within which all count as one.</summary>
    const int Accidents = 2;
    const float Forgets = 25, AtOnce = 1.5f;

    /// <summary>Seconds for which it is read.</summary>
    const float Stays = 2.2f;

    const string Careful = "Watch it!", Enough = "I've had enough of you.";

    public SoundSource mouth;
    public Sound careful, enough;

    int accidents;
    float struckAt = float.NegativeInfinity;

    internal static void Give(Site at, SceneObject who, Speech voice)
    {
        LongSuffering own = new() { mouth = Person.Mouth(who), careful = voice.Of(Careful), enough = voice.Of(Enough) };
        at.Prepare(own.careful, own.enough);
        who.Add(own);
        var life = who.Get<health>();
        (life.damageInScreenManager.showScreenInfoEnabled, who.Get<Wounded>().bleeds) = (false, false);
        life.useEventOnDamageWithAttacker = true;
        life.eventOnDamageWithAttacker.Add(own.Forgive);
    }

    public void Forgive(SceneObject attacker)
    {
        Get<health>().setHealthAmountOnMaxValue();
        if (attacker == null || attacker == SceneObject || Time.Now < struckAt + AtOnce) return;

        accidents = Time.Now < struckAt + Forgets ? accidents + 1 : 1;
        struckAt = Time.Now;
        bool minds = accidents > Accidents;
        mouth.PlayOnce(minds ? enough : careful);
        attacker.Get<usingDevicesSystem>()?.checkShowObjectMessage($"{Name}: {Translation.Of(minds ? Enough : Careful)}", Stays);
    }
}

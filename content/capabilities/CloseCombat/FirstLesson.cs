namespace HollowHunt;

/// <summary>Tells whoever takes his first blows how one turns them aside.</summary>
public class FirstLesson : Behaviour
{
    /// <summary>So many blows are told about.</summary>
    const int Times = 2;

    /// <summary>Seconds from one to the next, and for which his opponents let him read.</summary>
    const float Again = 8, Reads = 2.5f;

    int told;
    float next;

    public void Teach()
    {
        if (told >= Times || Time.Now < next || Get<closeCombatSystem>() is not { currentPlayerMode: true }) return;

        told++;
        next = Time.Now + Again;
        Get<Answer>().learnsUntil = Time.Now + Reads;
        Get<playerComponentsManager>().mainPickUpsScreenInfo?.recieveInfo("Block at the very moment of his blow, and he is open for yours.");
    }
}

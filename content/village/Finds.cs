namespace HollowHunt;

/// <summary>What lies at the end of a way, for whoever went there.</summary>
static class Finds
{
    /// <summary>Seconds for which one learns twice as much.</summary>
    const float Awake = 180;

    public static void InVillage(Site site)
    {
        // behind the beam, on the altar, and over the ice
        site.Put(Helpful.Lies(Notebook.Thing, new experiencePickup(), 25, "Whoever wrote this got through nine nights. You know a little more now.",
            new(34.2f, 3.1f, -14.8f), 30));
        site.Put(Helpful.Lies(Notebook.Thing, new skillPointPickup(), 1, "A page is marked. Now you know what you want to be good at.",
            new(0, 3, 28.7f), -15));
        site.Put(Helpful.Lies(Tonic.Thing, new experienceMultiplierPickup { experienceMultiplierAmount = 2, experienceMultiplierDuration = Awake }, 1,
            "You are wide awake. For three minutes all that you do teaches you twice as much.", new(6.5f, 2.3f, -17.3f), 0));
    }

    /// <summary>What those who live in the mill have put by.</summary>
    /// <param name="box">In their camp.</param>
    /// <param name="bridge">Up where Milo stands.</param>
    public static void InMill(Site box, Site bridge)
    {
        box.Block(Stuffs.Crate, new(0, .2f, 0), new(.9f, .4f, .5f), Ground.Wood);
        box.Put(Helpful.Lies(Beans.Thing, new healthPickup { unableToPickMessage = "Nothing hurts just now." }, 40, "Still warm. That does you good.",
            new(-.22f, .42f, 0), 20));
        box.Put(Warmth.Soup(new(.22f, .47f, 0), -50));
        objectExperienceSystem wages = new() { moneyAmount = 30, experienceAmount = 10, useTransformAsExpTextPosition = false };
        var notes = Helpful.Lies(Banknotes.Thing, new rewardPickup { mainObjectExperienceSystem = wages }, 1, "Wages that nobody has fetched.", default, 15);
        notes.Add(wages);
        bridge.Put(notes);
    }
}

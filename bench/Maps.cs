namespace HollowHunt.Bench;

/// <summary>From choosing a place to standing in it, and how long a player's own map keeps him waiting; drawing aside.</summary>
sealed class Maps : Room
{
    public override void Measure()
    {
        foreach (var map in Gazetteer.Maps)
            Measure($"{map.Name} is built, with its ground to walk on", 2000, "ms", () => Milliseconds(() =>
            {
                SceneObject place = new(map.Name) { map.Build() };
                Scenes.Current.Add(place);
                _ = NavMesh.Map;
                Objects.DestroyNow(place);
            }));
        MeasureOpening();
    }

    /// <summary>That of the Yard, with all that is on it.</summary>
    void MeasureOpening()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Yard.Recipe);
        Scenes.Load(0);
        for (int i = 0; i < 60; i++) Frame();
        Scenes.Find<mapZoneUnlocker>().unlockMapZone();
        var map = Scenes.Find<mapSystem>();
        double usual = Enumerable.Range(0, 60).Select(_ => Milliseconds(Frame)).Order().ElementAt(30);
        for (int turn = 0; turn < 2; turn++)
        {
            string when = turn == 0 ? "for the first time" : "later";
            Figure($"the Yard's map opens {when}", Milliseconds(() =>
            {
                map.openOrCloseMapExternally(true);
                Frame();
            }), 50, "ms");
            // one of them may have had to wait for another program
            double slow = Enumerable.Range(0, 40).Select(_ => Milliseconds(Frame)).Order().ElementAt(37);
            Figure("a slow frame as it grows, beyond a usual one", slow - usual, 8, "ms");
            map.openOrCloseMapExternally(false);
            for (int i = 0; i < 40; i++) Frame();
        }

        static void Frame()
        {
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }
    }
}

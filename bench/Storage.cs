/*
 * Times setting a preference, storing and loading a list of 1,000 records, and writing 100,000
 * characters of text, in milliseconds.
 */
namespace HollowHunt.Bench;

class Storage : Room
{
    public override void Measure()
    {
        string path = UserFolders.Data + "/save", text = new('x', 100_000);
        var slots = Enumerable.Range(0, 1000).Select(i => new Slot { saveNumber = i, title = $"slot {i}" }).ToList();
        Measure("set a preference", .1, "ms", () => Milliseconds(() => Preferences.Set("slot", Chance.Share)));
        // The load below reads what this stores under the path, and the text then goes to the same
        // path, so it has to come last.
        Measure("store 1,000 records", 20, "ms", () => Milliseconds(() => Records.Save(path, slots)));
        Measure("load 1,000 records", 20, "ms", () => Milliseconds(() => Records.Load<List<Slot>>(path)));
        Measure("write a file of 100 KB", 10, "ms", () => Milliseconds(() => Files.WriteText(path, text)));
    }

    public class Slot
    {
        public int saveNumber;
        public string title;
        public List<float> amounts = [1, 2, 3];
    }
}

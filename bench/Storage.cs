namespace HollowHunt.Bench;

class Storage : Room
{
    public override void Measure()
    {
        string path = UserFolders.Data + "/save", text = new('x', 100_000);
        Measure("write a file of 100 KB", 10, "ms", () => Milliseconds(() => Files.WriteText(path, text)));
    }
}

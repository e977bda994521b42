namespace HollowHunt.Tests;

public abstract class SaveTest : SceneTest
{
    protected static readonly string Folder = UserFolders.Data + "/Save/";

    protected static Dictionary<string, byte[]> Contents() => Directory.GetFiles(Folder).Order().ToDictionary(file => file, File.ReadAllBytes);

    /// <summary>Brings the files into every state in which the program could have died while it saved over an older game.</summary>
    /// <param name="step">Bytes between two of them.</param>
    /// <param name="check">Is told whether the new game has to be there; otherwise the old one.</param>
    protected void KillAtAnyMomentOf(Action save, int step, Action<bool> check)
    {
        var old = Contents();
        string[] files = [.. old.Keys];

        // something stands in the way of every file, so what was to be written stays as it was gathered
        foreach (string file in files)
        {
            File.Delete(file);
            Directory.CreateDirectory(file + "/in the way");
        }
        save();
        foreach (string file in files)
        {
            // whoever reads tries again
            AssertLoggedOften(file);
            Directory.Delete(file, true);
        }
        var (plan, all) = Assert.Single(Contents());

        void Put(IEnumerable<KeyValuePair<string, byte[]>> contents)
        {
            foreach (var (file, content) in contents) File.WriteAllBytes(file, content);
        }

        Put(old);
        for (int cut = 0; cut < all.Length; cut += step)
        {
            // where it is still being written, and where a power cut has shortened it
            File.Delete(plan);
            File.WriteAllBytes($"{plan}.{Environment.ProcessId}.new", all[..cut]);
            check(false);
            File.WriteAllBytes(plan, all[..cut]);
            check(false);
            AssertLogged(plan);
        }
        foreach (string rest in Directory.GetFiles(Folder, ".*")) File.Delete(rest);

        File.WriteAllBytes(plan, all);
        check(true);
        var renewed = Contents();
        for (int done = 0; done <= files.Length; done++)
        {
            Put(files.Select((file, i) => KeyValuePair.Create(file, (i < done ? renewed : old)[file])));
            File.WriteAllBytes(plan, all);
            check(true);
        }
    }
}

/*
 * Holds what a scanner shows of a thing and whether it has been read, and can enter it in a book
 * on disk. scanObject marks it read without touching the book; saveElement and removeELement load
 * the whole book, change it and write it back.
 */
namespace Qorvel;

/// <summary>Something that a scanner can tell about.</summary>
public class scanElementInfo : Behaviour
{
    public elementInfo dataObject = new();
    /// <summary>Whose weak spots it shows; its own object when empty.</summary>
    public SceneObject dataGameObject;
    public bool useCustomScanSpeed;
    public float customScanSpeed;
    public bool useEventFunction;
    public EventList eventFunction = new();

    /// <summary>
    /// Tells that the entry is in the book, not that it was scanned; isScanned goes by
    /// dataObject.read.
    /// </summary>
    [RunTime] public bool objectScanned;

    static string Book => Path.Combine(UserFolders.Data, "dataBase.txt");

    public void scanObject()
    {
        dataObject.read = true;
        if (useEventFunction) eventFunction.Call();
    }

    public bool isScanned() => dataObject.read;

    /// <summary>Writes it into the player's book.</summary>
    public void saveElement()
    {
        if (objectScanned) return;

        var all = getList();
        // Ids begin at 1, as an empty book gives 0 for the highest; with 1 and 4 taken, the next
        // is 5.
        dataObject.id = all.Select(entry => entry.id).DefaultIfEmpty().Max() + 1;
        all.Add(dataObject);
        objectScanned = Records.Save(Book, all);
    }

    public void removeELement()
    {
        var all = getList();
        if (all.Find(entry => entry.id == dataObject.id) is not { } own) return;

        all.Remove(own);
        (objectScanned, dataObject.id) = (false, 0);
        Records.Save(Book, all);
    }

    public List<elementInfo> getList() => Records.Load<List<elementInfo>>(Book) ?? [];

    /// <summary>An entry of the book.</summary>
    public class elementInfo
    {
        public string name = "", info = "";
        public bool read;
        public int id;
    }
}

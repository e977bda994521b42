/*
 * Pure data in four levels: a template has one entry for each language, which has conversations,
 * which have lines, which have answers.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>The words of somebody's conversations in several languages; who says what when is his own.</summary>
public class dialogContentTemplate : DataAsset
{
    public int ID;
    public List<completeDialogInfoTemplate> completeDialogInfoTemplateList = [];
}

public class completeDialogInfoTemplate
{
    /// <summary>
    /// The key by which dialogContentSystem finds the entry; if two have the same, the first in the
    /// list is taken.
    /// </summary>
    public string language = "";
    public List<simpleCompleteDialogInfo> completeDialogInfoList = [];
}

public class simpleCompleteDialogInfo
{
    public string Name = "";
    public int ID;
    public List<simpleDialogInfo> dialogInfoList = [];
}

public class simpleDialogInfo
{
    public string Name = "";
    public int ID;
    public string dialogOwnerName = "", dialogContent = "";
    public Sound dialogLineSound;
    public AudioElement dialogLineAudioElement = new();
    public List<simpleDialogLineInfo> dialogLineInfoList = [];
}

public class simpleDialogLineInfo
{
    public string Name = "";
    public int ID;
    /// <summary>
    /// Only the text is held here; conditions and the line that follows are in dialogLineInfo.
    /// </summary>
    public string dialogLineContent = "";
}

namespace Qorvel;

/// <summary>The place that was copied last.</summary>
public class objectTransformData : DataAsset
{
    public List<objectTransformInfo> objectTransformInfoList = [];
}

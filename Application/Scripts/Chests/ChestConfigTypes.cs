namespace Quandrel.Application.Chests;

/// <summary>The kinds of chests that save records tell apart.</summary>
public static class ChestConfigTypes
{
    public const string DEFAULT = "default";
    public const string TUTORIAL = "tutorial";
    public const string HIDDEN = "hidden";
}

namespace Quandrel.Playtest;

/// <summary>Somebody who has played for ten minutes.</summary>
public sealed class SavedFirstVisit : EarlierSave
{
    protected override string Folder => "FirstVisit";
}

namespace Quandrel.Playtest;

/// <summary>Somebody who has played for an hour: some games, a garden, a pet.</summary>
public sealed class SavedHour : EarlierSave
{
    protected override string Folder => "Hour";
}

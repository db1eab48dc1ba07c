namespace Quandrel.Playtest;

/// <summary>Somebody who has played for a whole evening, and has tried everything.</summary>
public sealed class SavedEvening : EarlierSave
{
    protected override string Folder => "Evening";
}

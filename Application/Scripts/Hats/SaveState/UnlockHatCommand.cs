namespace Quandrel.Application.Hats.SaveState;

using Quandrel.Application.SaveState.Hats;

/// <summary>Gives the player a hat; one that is owned already stays as it is.</summary>
public sealed class UnlockHatCommand(HatId hatId, bool isNew) : HatsSaveStateCommand
{
    private readonly HatId _hatId = hatId;
    private readonly bool _isNew = isNew;

    protected override void Execute(HatsSaveState record)
    {
        record.UnlockedHats ??= [];
        record.NewHatItems ??= [];
        foreach (string id in _hatId.Value)
        {
            if (record.UnlockedHats.Contains(id)) return;
            record.UnlockedHats.Add(id);
            if (_isNew) record.NewHatItems.Add(id);
        }
    }
}

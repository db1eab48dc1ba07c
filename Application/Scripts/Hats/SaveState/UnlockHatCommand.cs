namespace Quandrel.Application.Hats.SaveState;

using Quandrel.Application.SaveState.Hats;

/// <summary>Gives the player a hat; one that is owned already stays as it is.</summary>
public sealed class UnlockHatCommand(HatId hatId, bool isNew) : HatsSaveStateCommand
{
    protected override void Execute(HatsSaveState record)
    {
        record.UnlockedHats ??= [];
        record.NewHatItems ??= [];
        foreach (string id in hatId.Value)
        {
            if (record.UnlockedHats.Contains(id)) return;
            record.UnlockedHats.Add(id);
            if (isNew) record.NewHatItems.Add(id);
        }
    }
}

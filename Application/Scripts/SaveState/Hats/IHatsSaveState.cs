namespace Quandrel.Application.SaveState.Hats;

using Quandrel.Application.Hats;
using Quandrel.Utils;

/// <summary>The hats that the player owns and wears.</summary>
public interface IHatsSaveState
{
    IEnumerable<HatId> UnlockedHats { get; }
    Option<HatId> CurrentHat { get; }
    Option<string> CurrentSkin { get; }
    IEnumerable<HatId> NewHatItems { get; }
}

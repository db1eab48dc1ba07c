/*
 * Hands the clicks of a cheats page on to DebugButtons: OnCreated ties each button to one of its
 * methods, and the page keeps no state of its own beyond the amount of gems given per click.
 */
namespace Quandrel.Arcade.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Gems, looks and pets for whoever builds the small games.</summary>
public sealed class OlderGamesCheatsPageUI : CheatsPageUI
{
    private const int Gems = 100;

    public required DebugButtons _debugButtons;
    public required Button _gems, _nextProp, _nextCharacter, _pet, _again;

    protected override void OnCreated()
    {
        _gems.Clicked += () => _debugButtons.Addgems(Gems);
        _nextProp.Clicked += _debugButtons.NextProp;
        _nextCharacter.Clicked += _debugButtons.NextCharacter;
        _pet.Clicked += _debugButtons.AddPet;
        _again.Clicked += _debugButtons.ButtonResetScene;
    }
}

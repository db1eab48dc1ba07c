namespace SandBox.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>No island outlives a visit. Whoever has dug or built something hears so before he leaves it or begins anew.</summary>
public sealed class Tide : Component, IStepsBack
{
    private const float Patience = 4;

    private float warned = float.MinValue;

    public required Announcer Announcer { get; init; }

    public bool StepBack()
    {
        bool isWarned = Clock.Time < warned + Patience, isUntouched = !GameManager.Exists(out var game) || game.blockInventory.Sum() == 0;
        if (isWarned || isUntouched) return false;
        warned = Clock.Time;
        Announcer.Say("The sea takes all! Press again", Theme.Stop);
        return true;
    }

    public bool HoldsBack() => StepBack();
}

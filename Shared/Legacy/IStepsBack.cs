namespace Quandrel.Shared.Legacy;

/// <summary>For components of the arcade's scenes that have a step back of their own to take, out of a menu or a house, before the player
/// leaves.</summary>
public interface IStepsBack
{
    /// <summary>False when there is none at this moment.</summary>
    bool StepBack();

    /// <summary>True for something that whoever begins the scene anew should hear of before he does.</summary>
    bool HoldsBack() => false;
}

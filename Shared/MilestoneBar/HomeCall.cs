namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;

/// <summary>Why the player has to go home now.</summary>
/// <param name="Picture">What waits there.</param>
public readonly record struct HomeCall(string Reason, Sprite Picture);

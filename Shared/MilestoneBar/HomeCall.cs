namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;

/// <summary>Why the player has to go home now.</summary>
/// <param name="Task">What he has to do there before he can play on.</param>
/// <param name="Picture">What waits there.</param>
public readonly record struct HomeCall(string Reason, string Task, Sprite Picture);

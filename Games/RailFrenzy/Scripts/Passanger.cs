namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>Somebody at a stop, or a seat of a car with whoever sits on it.</summary>
public record struct Passanger(SceneObject model, bool boarded = false);

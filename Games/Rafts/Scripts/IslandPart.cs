namespace Quandrel.Rafts;

using Quandrel.Runtime;

/// <summary>What an island gains with one of its states.</summary>
public sealed class IslandPart : Component
{
    /// <summary>New seats.</summary>
    public required Transform[] CharacterSlots;

    /// <summary>Where resources fly to.</summary>
    public required Transform Depositpoint;
    public required SceneObject ModelUnfinshed;
    public required SceneObject Model;
}

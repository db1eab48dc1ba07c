namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;

/// <summary>A place where the character sits or lies.</summary>
public interface ICharacterInterActionPoint
{
    Vector3 Position { get; }
}

namespace Quandrel.TimberFell.PowerUp;

using Quandrel.Utils;

/// <summary>A power-up that lies in the world.</summary>
public interface IPowerUp
{
    ShortGuid Guid { get; }

    PowerUpType Type { get; }
}

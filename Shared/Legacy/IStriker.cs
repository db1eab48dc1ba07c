namespace Quandrel.Shared.Legacy;

/// <summary>Somebody whose blow falls when the clip of the player's figure says so.</summary>
public interface IStriker
{
    void Attack();
}

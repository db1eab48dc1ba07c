namespace Quandrel.Home.Grid;

/// <summary>How a thing leaves the home.</summary>
public interface IItemRemoveEffect
{
    void PlayRemoveEffect();
}

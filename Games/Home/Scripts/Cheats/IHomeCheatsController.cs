namespace Quandrel.Home.Cheats;

/// <summary>Developers' keys in the home.</summary>
public interface IHomeCheatsController;

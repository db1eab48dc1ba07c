namespace Quandrel.GrillRush.DriveThru;

using Quandrel.GrillRush.Customers;
using Quandrel.Utils;
using R3;

/// <summary>Told of a car.</summary>
public delegate void CarCustomerEvent(ICarCustomer customer);

/// <summary>The lane of cars that leads past the window.</summary>
public interface IDriveThruEngine
{
    bool IsQueueFull { get; }

    Option<ICarCustomer> CustomerAtFrontOfLine { get; }

    event CarCustomerEvent? CarReachedFrontOfLine;

    void SpawnCar(ICustomerData customer);

    void ServeCustomer();

    void RegisterTimeScale(ReadOnlyReactiveProperty<float> timeScale);
}

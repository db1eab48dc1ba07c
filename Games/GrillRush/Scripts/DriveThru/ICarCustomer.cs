namespace Quandrel.GrillRush.DriveThru;

using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;

/// <summary>A customer who stays in the car.</summary>
public interface ICarCustomer
{
    ICustomerData CustomerData { get; }

    CarState State { get; set; }

    void Fill(int reduction);

    Transform Transform { get; }
}

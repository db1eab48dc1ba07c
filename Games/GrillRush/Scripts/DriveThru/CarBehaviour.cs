/*
 * Ties an order to a car in the scene and forwards Fill to it; Setup must be called first, as the
 * order is null until then.
 */
namespace Quandrel.GrillRush.DriveThru;

using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;

/// <summary>A car with an order.</summary>
public sealed class CarBehaviour : Component, ICarCustomer
{
    private ICustomerData _customerData = null!;

    public ICustomerData CustomerData => _customerData;

    public CarState State { get; set; }

    public QueuePosition? CurrentQueuePosition { get; set; }

    public void Setup(ICustomerData customer) => _customerData = customer;

    public void Fill(int reduction) => _customerData.Fill(reduction);
}

using static Qorvel.IKDrivingSystem;

namespace HollowHunt;

/// <summary>A saddle, onto which one swings from the side on which one stands.</summary>
sealed class EitherSide : Behaviour
{
    public seatInfo seat;
    /// <summary>From the left and from the right.</summary>
    public (actionSystem On, actionSystem Off, actionSystem Jump)[] ways = [];

    public void Choose()
    {
        if (SceneObject.Get<vehicleHUDManager>().currentPassenger is not { } rider) return;

        int side = Transform.ToLocalPoint(rider.Transform.Position).X > 0 ? 1 : 0;
        seat.getOffPlace = side == 0 ? getOffSide.left : getOffSide.right;
        (seat.actionSystemToEnterVehicle, seat.actionSystemToExitVehicle, seat.actionSystemToJumpOffFromVehicle) = ways[side];
    }
}

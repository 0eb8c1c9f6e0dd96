namespace Grimlet.Game;

// Names reserved for objectives that have no rules yet. None can be placed in a level.

/// <summary>Reserved: start a vehicle.</summary>
public abstract class ActiveCarrierMode : BaseTaskMode;

/// <summary>Reserved: switch a radar on.</summary>
public abstract class ActiveRadarMode : BaseTaskMode;

/// <summary>Reserved: switch a rail gun on.</summary>
public abstract class ActiveRailguntMode : BaseTaskMode;

/// <summary>Reserved: destroy a structure.</summary>
public abstract class DestroyTargetMode : BaseTaskMode;

/// <summary>Reserved: reach a point in time.</summary>
public abstract class ReachPointLimiteTimeMode : BaseTaskMode;

/// <summary>Reserved: bring the wounded in.</summary>
public abstract class RescueWoundedMode : BaseTaskMode;

/// <summary>Reserved: a second kind of evacuation.</summary>
public abstract class RetreatBMode : BaseTaskMode;

/// <summary>Reserved: a third kind of evacuation.</summary>
public abstract class RetreatCMode : BaseTaskMode;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The place of the avatar on which a selector opens for somebody who has chosen none.</summary>
    public virtual int GetAvatarOffsetIndex() => 0;
}

using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Engine.Drawing;

namespace Engine.Scene;

[DynamicallyAccessedMembers(NodeHooksCache.Hooks)]
public partial class Node
{
    /// <summary>Once, at once when the node's tree comes below the stage's root; parents before children.</summary>
    protected virtual void Created() { }

    /// <summary>Whenever <see cref="ActiveInTree"/> becomes true.</summary>
    protected virtual void Enabled() { }

    protected virtual void Disabled() { }

    /// <summary>Once, before the first frame in which the node is active.</summary>
    protected virtual void Started() { }

    /// <summary>Every frame while active.</summary>
    protected virtual void Update(float seconds) { }

    /// <summary>Every frame while active, after all <see cref="Update"/> hooks and routines.</summary>
    protected virtual void LateUpdate(float seconds) { }

    protected virtual void ParentChanged() { }

    /// <summary>Once, children before parents. References to the node may remain: see <see cref="Life.Live"/>.</summary>
    protected virtual void Destroying() { }

    /// <summary>Adds the node's triangles; coordinates are the node's own. Must not allocate.</summary>
    protected virtual void Draw(Painter painter) { }

    internal void CallStarted()
    {
        if (started || !ActiveInTree) return;
        started = true;
        Guard(Started);
    }

    internal void CallUpdate(float seconds)
    {
        if (ActiveInTree) Update(seconds);
    }

    internal void CallLateUpdate(float seconds)
    {
        if (ActiveInTree) LateUpdate(seconds);
    }

    internal void CallDraw(Painter painter) => Draw(painter);

    /// <summary>The stage's root is the only node that is in the tree without a parent.</summary>
    internal void BecomeRoot()
    {
        EnterTree();
        RefreshActive();
    }

    private void EnterTree()
    {
        InTree = true;
        if (!created)
        {
            created = true;
            Guard(Created);
        }
        for (int i = 0; i < children.Count; i++)
            if (!children[i].InTree) children[i].EnterTree();
    }

    private void LeaveTree()
    {
        InTree = false;
        foreach (Node child in children) child.LeaveTree();
    }

    private void RefreshActive()
    {
        bool now = active && InTree && (Parent is null || Parent.ActiveInTree);
        if (now != ActiveInTree)
        {
            ActiveInTree = now;
            if (now) Stage.Enter(this, hooks, started);
            else Stage.Leave(this, hooks);
            if (created) Guard(now ? Enabled : Disabled);
            if (ActiveInTree != now) return; // the hook switched it back, children included
        }
        for (int i = 0; i < children.Count; i++) children[i].RefreshActive();
    }

    private void Guard(Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception error)
        {
            Stage.Report(error, this);
        }
    }
}

/// <summary>Which frame hooks a class overrides: only those nodes are in the frame lists.</summary>
[Flags]
internal enum NodeHooks
{
    None = 0,
    Started = 1,
    Update = 2,
    LateUpdate = 4,
    Draw = 8,
}

internal static class NodeHooksCache
{
    /// <summary>What a native build has to keep known of every kind of node.</summary>
    public const DynamicallyAccessedMemberTypes Hooks = DynamicallyAccessedMemberTypes.NonPublicMethods;

    private static readonly ConcurrentDictionary<Type, NodeHooks> Known = new();

    extension(NodeHooks)
    {
        public static NodeHooks Of([DynamicallyAccessedMembers(Hooks)] Type type) =>
            Known.TryGetValue(type, out NodeHooks known) ? known : Known[type] = Find(type);
    }

    private static NodeHooks Find([DynamicallyAccessedMembers(Hooks)] Type type)
    {
        var found = NodeHooks.None;
        foreach (NodeHooks hook in (ReadOnlySpan<NodeHooks>)[NodeHooks.Started, NodeHooks.Update, NodeHooks.LateUpdate, NodeHooks.Draw])
        {
            MethodInfo method = type.GetMethod(hook.ToString(), BindingFlags.Instance | BindingFlags.NonPublic, HookArguments(hook))!;
            if (method.DeclaringType != typeof(Node)) found |= hook;
        }
        return found;
    }

    private static Type[] HookArguments(NodeHooks hook) => hook switch
    {
        NodeHooks.Started => [],
        NodeHooks.Draw => [typeof(Painter)],
        _ => [typeof(float)],
    };
}

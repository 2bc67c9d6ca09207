/*
 * Keeps the running boxes and the pairs that touch, and turns changes between two sweeps into
 * trigger calls. Step sorts the boxes by left edge, stamps each touching pair with the number of
 * the sweep, and takes pairs with an older stamp as parted. Listeners are called only after that
 * search, exits before entries, since their code may change the list of boxes through Enter and
 * Leave. Find stands apart from the sweep and tests a point against the boxes directly.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Pellomar.Engine;

/// <summary>Finds once a frame which boxes touch, and tells what changed.</summary>
internal sealed class Collisions(Stage stage)
{
    private record struct Touch(Collider A, Collider B, int PresenceA, int PresenceB, int Sweep)
    {
        /// <summary>
        /// Asked anew before each call, because an earlier listener may have switched one of the
        /// boxes off, or off and on again, which raises its Presence.
        /// </summary>
        public readonly bool Holds => A.Running && B.Running && A.Presence == PresenceA && B.Presence == PresenceB;
    }

    private readonly List<Collider> boxes = [];
    private readonly Dictionary<(Collider, Collider), Touch> touches = [];
    private readonly List<Touch> entered = [];
    private readonly List<Touch> left = [];
    private int ids;
    private int sweep;

    public void Enter(Collider box)
    {
        boxes.Add(box);
        // A box that comes back keeps its number, so the order within its pairs stays the same.
        if (box.Id == 0) box.Id = ++ids;
    }

    public void Leave(Collider box) => boxes.Remove(box);

    public void Step()
    {
        sweep++;
        Sort();
        for (var i = 0; i < boxes.Count; i++)
        {
            var a = boxes[i];
            var right = a.Center.X + a.Reach.X;
            // The sort lets this loop end early: if a reaches right to 4 and the next box begins
            // at 5, all later ones begin at 5 or beyond.
            for (var j = i + 1; j < boxes.Count && boxes[j].Center.X - boxes[j].Reach.X <= right; j++)
            {
                var b = boxes[j];
                if ((a.Listens || b.Listens) && a.Owner != b.Owner && a.Touches(b)) Keep(a, b);
            }
        }

        foreach (var (pair, touch) in touches)
            if (touch.Sweep != sweep) left.Add(touch);
        // Removed in a second pass, over the list, so that the dictionary is not changed by its
        // own enumeration.
        foreach (var touch in left) touches.Remove((touch.A, touch.B));

        // Told when all is known: listeners may move, switch or destroy anything.
        foreach (var touch in left)
        {
            // Each side is checked alone: a box still hears of the exit when its partner was
            // switched off, but not when it was itself switched off or restarted.
            if (touch.A.Running && touch.A.Presence == touch.PresenceA) Tell(touch.A, touch.B, enter: false);
            if (touch.B.Running && touch.B.Presence == touch.PresenceB) Tell(touch.B, touch.A, enter: false);
        }

        left.Clear();
        for (var i = 0; i < entered.Count; i++)
        {
            if (entered[i].Holds) Tell(entered[i].A, entered[i].B, enter: true);
            if (entered[i].Holds) Tell(entered[i].B, entered[i].A, enter: true);
        }

        entered.Clear();
    }

    /// <inheritdoc cref="Stage.FindColliders"/>
    public void Find(Vector2 point, List<Collider> found)
    {
        found.Clear();
        foreach (var box in boxes)
            if (box.Contains(SceneObject.PointUnder(point, box.Owner.World)) && box.Owner.IsShownAt(point)) found.Add(box);

        found.Sort(static (a, b) => a.Owner.World.M43.CompareTo(b.Owner.World.M43));
    }

    // From left to right. Little moves between two frames, so the order is nearly right already.
    private void Sort()
    {
        foreach (var box in boxes) box.Place();
        var span = CollectionsMarshal.AsSpan(boxes);
        for (var i = 1; i < span.Length; i++)
        {
            var box = span[i];
            var edge = box.Center.X - box.Reach.X;
            var at = i;
            for (; at > 0 && span[at - 1].Center.X - span[at - 1].Reach.X > edge; at--) span[at] = span[at - 1];
            span[at] = box;
        }
    }

    private void Keep(Collider a, Collider b)
    {
        // The lower Id goes first, so a pair has one key whichever box the sweep meets first.
        if (a.Id > b.Id) (a, b) = (b, a);
        // This ref points into the dictionary, so nothing may be added to or removed from touches
        // while it is in use.
        ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(touches, (a, b), out var known);
        // A box switched off and on between two sweeps has a new Presence, so the pair counts as
        // entered again though its key was never dropped.
        if (!known || touch.PresenceA != a.Presence || touch.PresenceB != b.Presence)
        {
            touch = new(a, b, a.Presence, b.Presence, sweep);
            entered.Add(touch);
        }

        touch.Sweep = sweep;
    }

    private void Tell(Collider listener, Collider other, bool enter)
    {
        var components = listener.Owner.Components;
        // Count and Running are read in each round, as a call may change the components or stop
        // the listener.
        for (var i = 0; i < components.Count && listener.Running; i++)
        {
            if ((components[i].steps & Steps.Trigger) == 0 || !components[i].Running) continue;

            stage.Guard((components[i], other, enter), static told =>
            {
                if (told.enter) told.Item1.OnTriggerEnter(told.other);
                else told.Item1.OnTriggerExit(told.other);
            });
        }
    }
}

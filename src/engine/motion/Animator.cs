namespace Pellomar.Engine;

/// <summary>Plays the clips of its object by name. Time and calls run whether or not anybody looks; parts move only for a picture.</summary>
public sealed class Animator : Component
{
    private readonly IReadOnlyDictionary<string, Clip> clips;
    private readonly Pose pose = new();
    private Clip? clip;
    private float time;

    public Animator(IReadOnlyDictionary<string, Clip> clips) => this.clips = clips;

    public Animator(params IEnumerable<Clip> clips) => this.clips = clips.ToDictionary(clip => clip.Name);

    public IReadOnlyDictionary<string, Clip> Clips => clips;

    /// <summary>What plays now; empty before the first.</summary>
    public string State => clip?.Name ?? "";

    /// <summary>Seconds that the current clip takes, at speed 1.</summary>
    public float Length => clip?.Length ?? 0;

    /// <summary>How far the clip is, from 0 to 1.</summary>
    public float Progress => clip is null ? 0 : Math.Clamp(time / clip.Length, 0, 1);

    public float Speed { get; set; } = 1;

    /// <summary>Whose parts are moved: the paths of clips start there. The owner, unless set.</summary>
    public SceneObject? PartsRoot { get; set; }

    /// <summary>Shifts repeating clips, in the picture only: a share of the clip. A crowd need not breathe in step.</summary>
    public float Phase { get; set; }

    /// <summary>Seconds in which one state blends into the next.</summary>
    public float Blend { get; set; } = 0.09f;

    public bool Has(string state) => clips.ContainsKey(state);

    /// <summary>Changes to a state; playing the one that runs changes nothing.</summary>
    public void Play(string state)
    {
        if (State != state) Restart(state);
    }

    /// <summary>Starts a state anew, from any point of it.</summary>
    public void Restart(string state, float from = 0)
    {
        if (!clips.TryGetValue(state, out var next))
            throw new ArgumentException($"'{Owner.Name}' has no state '{state}'. It has: {string.Join(", ", clips.Keys)}.");

        clip = next;
        time = from * next.Length;
        pose.Change(Blend);
    }

    /// <summary>Starts a state without blending, so that it shows even while the animator stands still.</summary>
    public void RestartWithoutBlend(string state)
    {
        Restart(state);
        pose.Change(blend: 0);
    }

    protected override void OnEnable() => Stage.Animators.Add(this);

    internal void Advance()
    {
        if (clip is null || Speed <= 0) return;

        var left = Time.Delta * Speed;
        pose.Advance(left);
        while (left > 0 && clip is { } playing)
        {
            var from = time;
            var to = MathF.Min(time + left, playing.Length);
            left -= to - from;
            time = to;

            foreach (var (at, call) in playing.calls)
            {
                var moment = at * playing.Length;
                if ((moment <= from && (moment > 0 || from > 0)) || moment > to) continue;

                call(Owner);
                // The call may have changed the state, or the world.
                if (clip != playing || time != to || !Running) return;
            }

            if (to < playing.Length) return;
            if (playing.Then is null) return;

            if (playing.Loops) time = 0;
            else Restart(playing.Then);
        }
    }

    internal void Pose()
    {
        if (clip is null) return;

        var at = time / clip.Length;
        if (clip.Loops) at = (at + Phase) % 1;
        pose.Apply(PartsRoot ?? Owner, clip, at);
    }
}

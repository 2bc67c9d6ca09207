using Pellomar.Game.Util;

namespace Pellomar.Game.Audio;

/// <summary>Every sound of the game: effects over each other, and one piece of music at a time, which fades into the next.</summary>
public sealed class SoundManager : Component
{
    public enum Language { fr, en }

    private const float VolumeMusic = 0.15f, VolumeMusicEpic = 0.3f;

    /// <summary>With these the home, which is nearly all music, is as loud as a match. "trials sounds" measures both.</summary>
    private const float musicGain = 2.9f, effectGain = 0.5f;

    /// <summary>The old piece goes down to this before the new one begins.</summary>
    private const float crossfadeVolume = 0.075f;

    // How much the volume changes in a second: of music that stops, and of other music, as a share of its full volume.
    private const float stopRate = 0.3f, changeRate = 0.4f;

    private static readonly string[] arenaTunes =
    [
        "match", "evening-market", "pond", "greenhouse", "rose-garden", "mossy-wood", "beehive", "vineyard", "hut", "scarecrow", "midnight",
        "snow", "storm", "throne",
    ];

    private static readonly Dictionary<_IDSon, Sound?> sounds = [];
    private static SoundManager? instance;
    private static _IDMusic lastMusic = _IDMusic.none;
    private static float targetVolume;
    private static bool isPaused;

    private readonly Speaker effects = new() { Gain = effectGain };
    private readonly Speaker music = new() { Loops = true, Volume = 0, Gain = musicGain };
    private _IDMusic playing = _IDMusic.none;

    public static bool SonOn => ParamClient.Pref_Son;

    public static bool MusicOn => ParamClient.Pref_Music;

    public static Language langue => Langue?.Invoke() == "fr" ? Language.fr : Language.en;

    /// <summary>Tells the player's language.</summary>
    public static Func<string?>? Langue { get; set; }

    /// <summary>Add the number of a pot's kind to get the sound that announces it, in the player's language.</summary>
    public static int getBasePotNum() => (int)(langue == Language.fr ? _IDSon.FRFreePot : _IDSon.FreePot) - 1;

    public static SceneObject Create()
    {
        var manager = new SoundManager();
        return new("sounds") { manager.effects, manager.music, manager };
    }

    /// <param name="StopMusic">The music is silent while it sounds.</param>
    public static void CallSound(_IDSon id, float volume = 1, bool StopMusic = false)
    {
        if (instance is null || !SonOn || GetClip(id) is not { } sound) return;

        instance.effects.PlayOnce(sound, volume);
        if (!StopMusic) return;

        DoPauseMusic();
        SetTimeout.Add(ReinitMusic, sound.Length, unscaled: true);
    }

    public static void CallSound(UnSon CeSon, bool StopMusic = false) => CallSound(CeSon.leSon, CeSon.leVolume, StopMusic);

    /// <summary>A sound that an object makes by itself, and that ends with it. Null when nothing is heard.</summary>
    public static Speaker? CallSoundOn(SceneObject thing, UnSon sound, bool loop)
    {
        if (instance is null || !SonOn) return null;

        var source = thing.Get<Speaker>() ?? thing.Attach(new Speaker { Gain = effectGain });
        source.Sound = GetClip(sound.leSon);
        source.Volume = sound.leVolume;
        source.Loops = loop;
        source.Play();
        return source;
    }

    public static void StopAllSounds() => instance?.effects.Stop();

    /// <summary>Changes the music. If music is off, the piece begins when it is switched on.</summary>
    public static void CallMusic(_IDMusic id, bool faded = true, bool Epic = false)
    {
        lastMusic = id;
        targetVolume = Epic ? VolumeMusicEpic : VolumeMusic;
        isPaused = false;
        if (!faded) instance?.Start(targetVolume);
    }

    /// <summary>The music fades into silence, from which the next piece rises.</summary>
    public static void DoStopMusic()
    {
        lastMusic = _IDMusic.none;
        targetVolume = 0;
        isPaused = false;
    }

    public static void DoPauseMusic() => isPaused = true;

    public static void ReinitMusic() => isPaused = false;

    /// <summary>Restarts the last piece, as loud as the music is now.</summary>
    public static void DoReinit() => instance?.Start(instance.music.Volume);

    public static _IDSon GetHitRandom() => (_IDSon)VisualRandom.Between((int)_IDSon.Hit1, (int)_IDSon.HitGromb);

    public static _IDSon GetMortRandom() => (_IDSon)VisualRandom.Between((int)_IDSon.Mort1, (int)_IDSon.MortAir);

    /// <summary>The sound whose recipe has the same name; null without one.</summary>
    public static Sound? GetClip(_IDSon id)
    {
        if (id == _IDSon.none) return null;

        if (!sounds.TryGetValue(id, out var sound)) sounds[id] = sound = Sounds.Get($"{id}");
        return sound;
    }

    public static string GetTune(_IDMusic id) => id switch
    {
        _IDMusic.Home => "home",
        _IDMusic.EndGame => "last-minute",
        _ => arenaTunes[id - _IDMusic.Level1],
    };

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance != this) return;

        instance = null;
        DoStopMusic();
    }

    protected override void OnUpdate()
    {
        // Switched off or minimised, it stops at once and stays where it was.
        if (!MusicOn || Device.IsMinimized)
        {
            music.Pause();
            return;
        }

        var goal = isPaused || lastMusic != playing ? 0 : targetVolume;
        var lowEnough = lastMusic == _IDMusic.none ? 0 : crossfadeVolume;
        if (lastMusic != playing && !isPaused && music.Volume <= lowEnough) Start(music.Volume);
        else if (music.Volume != goal)
        {
            var step = (isPaused || lastMusic == _IDMusic.none ? stopRate : changeRate * targetVolume) * Time.UnscaledDelta;
            music.Volume += Math.Clamp(goal - music.Volume, -step, step);
        }

        if (music.Volume <= 0) music.Pause();
        else music.Resume();
    }

    private void Start(float volume)
    {
        playing = lastMusic;
        music.Sound = playing == _IDMusic.none ? null : Sounds.Get(GetTune(playing));
        music.Volume = music.Sound is null ? 0 : volume;
        music.Play();
        if (!MusicOn) music.Pause();
    }
}

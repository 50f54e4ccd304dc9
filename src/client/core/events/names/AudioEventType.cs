namespace zub.evt;

/// <summary>Names of the events about music, speech and sound effects.</summary>
public static class AudioEventType
{
    public const string SOUND_STATUS = "audio.sound.status";
    public const string PLAY_SOUND = "audio.play.sound"; // string clip, float delaySeconds, byte type, uint volume
    public const string PLAY_BG = "audio.play.bg"; // string clip, uint volume
    public const string PLAY_LUA_SOUND = "audio.play.lua.sound"; // LuaTable sound
    public const string PLAY_LUA_SOUND_SPEAK = "audio.play.lua.sound.speak"; // LuaTable sound
    public const string SOUND_SPEAK_START_PLAY = "sound.speak.start.play"; // string clip
    public const string SOUND_SPEAK_STOP = "sound.speak.stop";
    public const string PLAY_LUA_BG = "audio.play.lua.bg"; // LuaTable music
    public const string STOP_LUA_SOUND_SPEAK = "audio.stop.lua.sound.speak";
    public const string STOP_BG = "audio.stop.bg"; // LuaTable ignored
    public const string START_BATTLE_SOUND = "audio.start.battle.sound";
    public const string STOP_BATTLE_SOUND = "audio.stop.battle.sound";
    public const string PLAY_OLD_BG = "audio.play.old.bg";
}

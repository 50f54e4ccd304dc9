-- What the harbour tells everybody, even before they sign in.

local Language = require "service/Language"

local Notices = {}

-- Each has a title, and its words in each language.
local all = {}

all.news = {
  title = "海上来信",
  text = { [[
亲爱的守灯人：

今夜海面平静，萤火虫比往常早来了一刻钟。

<color=#FFC857>◆ 新来的守灯人</color>
二十四位守灯人已经在塔下等你。给他们添一点灯油，他们会把海照得更远。

<color=#FFC857>◆ 收取灯油</color>
灯塔会替你积攒灯油，最多攒二十分钟。记得常回来看看，油满了就会溢到海里，鱼会打喷嚏。

<color=#FFC857>◆ 天气</color>
小鸢的风筝说：明天有风，适合出海；后天有雨，适合听鼓丫练鼓。

愿你的灯一直亮着。

灯屿港务所 敬上]], [[
Dear keeper,

the sea is calm tonight, and the fireflies came a quarter of an hour early.

<color=#FFC857>◆ For new keepers</color>
Twenty-four keepers wait for you below the tower. Give them some oil, and they will light more of the sea.

<color=#FFC857>◆ Lamp oil</color>
The tower gathers oil for you, for twenty minutes at most. Do look in: when it is full it runs into the sea, and the fish sneeze.

<color=#FFC857>◆ Weather</color>
Yuan's kite says: wind tomorrow, good for sailing; rain the day after, good for listening to Drip's drum.

May your lamp never go out.

The Harbour Office]] },
}

all.rules = {
  title = "灯屿守则",
  text = { [[
一、先到的人，给后到的人留一盏灯。

二、不取陌生人的灯油，也不吹灭别人的灯。

三、给守灯人起名时，请用会让他们高兴的名字。

四、海上说过的话，风都听得见。请好好说话。

五、累了就上岸休息。灯塔会替你看着海。

灯屿会保存你的账号、名字和守灯的进度，只用来让你下次回来时，一切还在原处。]], [[
1. Who comes first leaves a lamp for those who come later.

2. Take no stranger's oil, and blow out nobody's light.

3. Give your keeper a name that would make them smile.

4. The wind hears everything that is said at sea. Speak kindly.

5. When you are tired, go ashore. The tower will watch the sea for you.

The isles remember your account, your name and how far you have come, only so that everything is where you left it.]] },
}

--- A notice as letters/Letter shows it.
function Notices.Get(name)
  local notice = all[name]
  return { title = notice.title, text = Language.Pick(notice.text) }
end

return Notices
